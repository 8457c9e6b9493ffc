using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Match.Headless.People;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.Match;

public class PauseTests
{
    [Fact]
    public void The_arrows_of_the_pause_play_no_shot()
    {
        using var match = new PacedMatch { Player = Skill.Good };
        match.Begin();
        var batting = match.Host.Scenes.Require<BattingController>();
        while (!batting.IsBallInTheAir)
            match.Play(seconds: 1 / 60.0);
        match.Match.OnPause();
        match.Host.Ui.Hands.Press(Key.Down);
        match.Wait(frames: 30);
        Assert.True(match.Host.Time.IsHeld);
        Assert.False(batting.GetStriker().Strokes.HasPlayed);
    }
}
