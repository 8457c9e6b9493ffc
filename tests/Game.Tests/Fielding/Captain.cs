using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Platform;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.Fielding;

/// <summary>A player who is about to bowl in the real match scene. He uses mouse, keyboard and pad.</summary>
sealed class Captain : IDisposable
{
    const float Frame = 1 / 60f;

    readonly FieldingGround ground = new(overs: 5, showsScreens: true);

    public Captain(int width = 1280, int height = 720)
    {
        Controls.WindowWidth = width;
        Controls.WindowHeight = height;
        Assert.True(ground.PlayUntil(() => Match.IsPlayerTeamBowling() && Match.IsGameUIShown, 1500));
        Host.Scenes.Find<AutoPilot>()!.Object.IsOn = false;
        Match.PlayerAutoPlay(false);
        BowlUntil(static () => true);
    }

    public Host Host => ground.Host;
    public MatchManager Match => ground.Match;
    public FielderController Side => ground.Fielders;
    public Controls Controls => Host.Controls;
    public bool CanBowl => Host.Scenes.Find<BowlingController>()!.IsChoosingPitch;
    public IEnumerable<Fielder> Men => Side.GetAllFielders().Where(static man => !man.IsBowler && !man.IsKeeper);

    public void Dispose() => ground.Dispose();

    public bool Reads(string text) => Host.Ui.Words.Contains(text);

    /// <summary>Plays one frame with this input.</summary>
    public void Do(Action<Controls> act)
    {
        Controls.BeginFrame();
        act(Controls);
        Host.Frame(Frame);
    }

    public void Wait(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Frame)
            Do(static _ => { });
    }

    public void Press(string nameOrWords)
    {
        Host.Ui.Press(nameOrWords);
        Wait(0.2f);
    }

    public void Press(Key key, float seconds = 0) => Press(Controls.Keys, key, seconds);

    public void Press<T>(Buttons<T> buttons, T button, float seconds = 0)
        where T : struct, Enum
    {
        Do(_ => buttons.Press(button));
        Wait(seconds);
        Do(_ => buttons.Release(button));
        Wait(Frame);
    }

    public void OpenField()
    {
        Press("FIELD");
        Wait(1.5f);
    }

    public void CloseField()
    {
        Press("DONE");
        Wait(1);
    }

    /// <summary>Bowls with Enter, and confirms every screen, until the player is about to bowl again and this is true.</summary>
    public void BowlUntil(Func<bool> condition)
    {
        for (int presses = 0; !CanBowl || !condition(); presses++)
        {
            Assert.True(presses < 2000, "The match never gets there.");
            Press(Key.Enter);
            Wait(0.3f);
        }
        Wait(1);
    }

    /// <summary>Where a place in the world is on the window.</summary>
    public Vector2 Pixel(Vector3 place)
    {
        var size = new Vector2(Controls.WindowWidth, Controls.WindowHeight);
        return Host.View.Camera.Project(place, size.X / size.Y).AsVector2() * size;
    }

    /// <summary>Presses on one place of the ground and drags to another, without letting go.</summary>
    public void Hold(Vector3 from, Vector3 to)
    {
        var (start, end) = (Pixel(from), Pixel(to));
        Do(controls => controls.Pointer = start);
        Do(static controls => controls.Mouse.Press(MouseButton.Left));
        for (int step = 1; step <= 10; step++)
            Do(controls => controls.Pointer = Vector2.Lerp(start, end, step / 10f));
        Wait(0.3f);
    }

    public void LetGo()
    {
        Do(static controls => controls.Mouse.Release(MouseButton.Left));
        Wait(0.3f);
    }

    /// <summary>Makes a batsman who bats with this hand take guard, and sets the field for him.</summary>
    public static void Face(Host host, bool isLeftHand)
    {
        var striker = host.Scenes.Find<BattingController>()!.GetStriker();
        striker.SetProfile(striker.GetProfile() with { battingStyle = isLeftHand ? "Left" : "Right" });
        host.Scenes.Find<FielderController>()!.Ready();
    }
}
