using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.BallPlay;

/// <summary>The bowling side in a real match. There are no fielders, and the batsmen leave every ball.</summary>
public class BowlingSideTests
{
    readonly Host host = new(new() { Seed = 7 });

    [Fact]
    public void The_computer_bowls_an_over_and_the_players_mouse_bowls_the_next()
    {
        BareGround.OpenMatch(host, overs: 1);
        var score = host.Scenes.Find<ScoreController>()!;
        var result = host.Scenes.Find<StatsMenu>()!;
        for (int frames = 0; !result.IsOpen; frames++)
        {
            Frame();
            BowlByHand();
            Assert.True(
                frames < 20_000,
                $"The match stands still at {score.OversVsTotalOvers}: {string.Join(' ', host.Scenes.Find<MatchManager>()!.States)}"
            );
        }
        Assert.Equal(6, score.GetTeam("AUS").totalBallsBowled);
        Assert.True(score.BallsComplete == 6 || score.IsTargetAchieved); // A chase can end early, even on a wide.
    }

    /// <summary>Drags the marker a little and lets go, then taps when the meter runs.</summary>
    void BowlByHand()
    {
        if (host.Ui.Hands.AreBusy)
            return;
        if (host.Scenes.Find<PitchIndicator>()!.IsOpen)
            host.Ui.Hands.Swipe(new(900, 500), new(900, 480), 0.8f);
        else if (host.Ui.Words.Contains("Stop it: red is a no-ball"))
            host.Ui.Hands.Tap(new(900, 500));
    }

    void Frame()
    {
        host.Controls.BeginFrame();
        host.Frame(0.05f);
        BareGround.AcceptScreens(host);
    }
}
