using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Career.Challenges;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Screens.Store;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.Career.Challenges;

/// <summary>
/// The whole game without a window, and a player who bats as the hints tell him: he reads the length, picks the shot that suits it,
/// and swipes. He never runs, so whatever he wins can be won with boundaries alone.
/// </summary>
sealed class Challenger : IDisposable
{
    const float Frame = 1 / 60f;

    // csharpier-ignore
    static readonly Dictionary<BallLength, (float Angle, bool IsLoft)> shots = new()
    {
        [BallLength.UnKnown] = (160, false), [BallLength.Yorker] = (160, false), [BallLength.Full] = (160, true),
        [BallLength.Good] = (114, false), [BallLength.Short] = (90, true), [BallLength.VeryShort] = (60, true),
    };

    public Challenger(int open = 1, int seed = 1, string scene = SceneNames.Challenges)
    {
        Host = new(new() { Seed = seed });
        Host.Preferences.Set(GameData.S_LAST_UNLOCKED_USER_CHALLENGE_ID, $"{open}");
        Host.Preferences.Set(GameData.PREFS_TUTORIALS_BATTING, 1);
        Host.Preferences.Set(GameData.PREFS_TUTORIALS, 0);
        ZorvantaGame.Begin(Host, scene);
        Wait();
    }

    public Host Host { get; }
    public int Energy => Host.Preferences.Get(GameData.PREFS_TOTAL_ENERGY, GameData.TOTAL_ENERGY_BARS);

    /// <summary>When he swipes. Null for a player who leaves every ball.</summary>
    public ActionTime? Timing { get; set; } = ActionTime.Perfect;

    public void Dispose() => Directory.Delete(Host.Data.Path, recursive: true);

    public T Find<T>()
        where T : class => Host.Scenes.Require<T>();

    public void Press(string name)
    {
        Host.Ui.Press(name);
        Wait();
    }

    public void Wait(float seconds = 0.6f)
    {
        for (float passed = 0; passed < seconds; passed += Frame)
            Step();
    }

    public void WaitForIntro()
    {
        while (Host.Scenes.Find<BeginChallengeScreen>() is not { IsOpen: true })
        {
            Host.AwaitPreparation();
            Step();
        }
        Wait();
    }

    public void Open(string scene)
    {
        Host.Scenes.Load(scene);
        Host.AwaitPreparation();
        Wait();
    }

    /// <summary>From the intro to the result. True when the challenge is completed.</summary>
    /// <param name="ballsBeforeLeaving">After so many he leaves through the pause.</param>
    public bool Play(Action? atFirstBall = null, int ballsBeforeLeaving = int.MaxValue)
    {
        WaitForIntro();
        Find<BeginChallengeScreen>().OnOK();
        var end = Find<EndChallengeScreen>();
        var batting = Find<BattingController>();
        var match = Find<MatchManager>();
        int ballsAtStart = match.GetScoreController().BallsComplete;
        for (int frames = 0; !end.IsOpen; frames++)
        {
            Assert.True(frames < 200_000, "The challenge stands still.");
            Step();
            if (frames % 10 == 0)
                AcceptScreens();
            bool isBetweenBalls = match is { CurrentState: MatchManager.State.Ready, IsGameUIShown: true };
            if (isBetweenBalls && match.GetScoreController().BallsComplete - ballsAtStart >= ballsBeforeLeaving)
            {
                match.SaveMatchAndExit();
                return false;
            }
            if (!batting.IsBallComing)
                continue;
            atFirstBall?.Invoke();
            atFirstBall = null;
            Bat(batting);
        }
        Step();
        Assert.DoesNotContain("RESTART", Host.Ui.Words); // The player may still press to bat, and a restart would cost him a bar of energy.
        Wait();
        return end.IsCompleted;
    }

    void AcceptScreens()
    {
        BareGround.AcceptScreens(Host);
        if (Find<SixCountReward>().IsOpen)
            Find<MatchManager>().CloseSixerCountClaimReward();
    }

    void Bat(BattingController batting)
    {
        var striker = batting.GetStriker();
        var planner = Find<BowlingController>().Planner;
        var (angle, isLoft) = shots[planner.BallLength];
        if (planner.Target.X < striker.Object.Position.X)
            angle = 360 - angle;
        Find<LoftToggle>().IsOn = isLoft;
        var shot = striker.Strokes.GetPlayProperty(batting.GetPlayType(angle, isLoft, striker.IsLeftHand));
        if (shot != null && striker.Strokes.GetActionTime(shot.hitTrigger.GrabPoint) == Timing)
            batting.PlayShot(angle);
    }

    void Step()
    {
        Host.Controls.BeginFrame();
        Host.Frame(Frame);
    }
}
