using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Match.Screens.FieldSetting;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Nets.Tutorials;

/// <summary>Leads a bowler through two balls, without holding the game. Only the second ball begins with the choice of a field.</summary>
sealed class BowlingTutorial : Component, TutorialController.ITutorialPlayer
{
    public const string SELECT_FIELDER_SETUP_TEXT = "Select fielder radar to position fielders.";
    public const string SELECT_BOWLING_DIRECTION_TEXT = "Select bowling side.";
    public const string SELECT_PITCH_AND_DIRECTION_TEXT =
        "Touch and drag anywhere on the screen to position the pitch indicator, decide the direction and release finger.";
    public const string SELECT_BOWLING_SPEED_TEXT = "Tap anywhere to select the desired speed.";

    // The instruction, and something that a newcomer can't guess.
    public const string ChooseSide = SELECT_BOWLING_DIRECTION_TEXT + " From round the wicket, the ball comes at another angle.";
    public const string ChooseSpeed = SELECT_BOWLING_SPEED_TEXT + " Red is a no-ball!";

    // Seconds: between two steps, after the field was set, until a gesture is shown again, and for the hint about the side.
    const float PauseSeconds = 0.1f;
    const float AfterFieldSeconds = 1;
    const float RepeatSeconds = 1;
    const float SideHintSeconds = 10;

    FieldingProfileSelector fieldingProfileSelector = null!;
    PitchIndicator pitchIndicator = null!;
    HintBoard board = null!;
    TapWatcher taps = null!;

    // Whether the player is choosing how to bowl the next ball.
    bool isPlanning;
    bool hasBowled;

    public int BallsOfLesson => 2;

    public void Stop()
    {
        StopExplaining();
        board.Clear();
    }

    public void StartPlay()
    {
        StopRoutines();
        isPlanning = true;
        Run(hasBowled ? RadarHint() : BowlingSideSelectionTutorial(0));
    }

    public void PlayerSelectedPitchAndDirection()
    {
        StopExplaining();
        board.Blip(ChooseSpeed, HintCue.Speed);
    }

    public void PlayerSelectedBowlingSpeed()
    {
        hasBowled = true;
        board.Clear();
    }

    protected override void OnCreate()
    {
        fieldingProfileSelector = Require<FieldingProfileSelector>();
        pitchIndicator = Require<PitchIndicator>();
        board = Object.Require<HintBoard>();
        taps = Object.Require<TapWatcher>();
        fieldingProfileSelector.RegisterFPSEventCallback(FieldingProfileSelecterCallback);
    }

    void StopExplaining()
    {
        StopRoutines();
        isPlanning = false;
        board.IsShieldUp = false;
        pitchIndicator.IsBeingExplained = false;
    }

    void FieldingProfileSelecterCallback(FieldingProfileSelector.FPSEvent fpsEvent)
    {
        if (fpsEvent != FieldingProfileSelector.FPSEvent.Closed || !isPlanning)
            return;
        StopRoutines();
        pitchIndicator.IsBeingExplained = false;
        board.Cue = null;
        Run(BowlingSideSelectionTutorial(AfterFieldSeconds));
    }

    IEnumerator<Wait> RadarHint()
    {
        board.Show(SELECT_FIELDER_SETUP_TEXT, HintCue.Field);
        board.IsShieldUp = true;
        board.WaitsForTap = true;
        foreach (var wait in taps.AwaitInterruption())
            yield return wait;
        board.WaitsForTap = false;
        if (fieldingProfileSelector.CanOpen && AsksForField())
            fieldingProfileSelector.Open();
        if (fieldingProfileSelector.IsActive)
            yield break;
        board.IsShieldUp = false;
        board.Cue = null;
        Run(BowlingSideSelectionTutorial(0));
    }

    /// <summary>The hint mentions the radar, so a tap on that counts like one on its button.</summary>
    bool AsksForField()
    {
        var controls = Host.Controls;
        var ui = Host.Ui;
        if (!taps.WasPointed)
            return controls.Keys.WasPressed(FieldButton.Shortcut.Key) || controls.Pad.WasPressed(FieldButton.Shortcut.Pad);
        var at = taps.Place;
        return HudLayout.FieldButton(ui).Contains(at.X, at.Y) || ScoreCorners.Map(ui).Contains(at.X, at.Y);
    }

    IEnumerator<Wait> BowlingSideSelectionTutorial(float delay)
    {
        yield return Wait.Seconds(delay + PauseSeconds);
        board.IsShieldUp = false;
        board.Blip(ChooseSide, HintCue.Side);
        board.WaitsForTap = true;
        pitchIndicator.IsBeingExplained = true;
        foreach (var wait in taps.Await(SideHintSeconds))
            yield return wait;
        board.Blip(SELECT_PITCH_AND_DIRECTION_TEXT, cue: null);
        foreach (var wait in MarkerHint())
            yield return wait;
    }

    /// <summary>The hand shows the drag until a point is chosen. A touch that was too short has chosen none.</summary>
    IEnumerable<Wait> MarkerHint()
    {
        while (true)
        {
            do
            {
                yield return Wait.Seconds(PauseSeconds);
            } while (pitchIndicator.IsActive);
            board.Cue = HintCue.Marker;
            pitchIndicator.IsBeingExplained = false;

            // The signs of the keys stay, because they tell how to confirm the choice.
            do
            {
                foreach (var wait in taps.AwaitInterruption())
                    yield return wait;
            } while (taps.WasTapped && !taps.WasPointed);
            board.Cue = null;
            yield return Wait.Seconds(RepeatSeconds);
        }
    }
}
