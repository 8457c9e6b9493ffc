using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.Match;

public sealed class WinningHitTests : IDisposable
{
    const float Frame = 1 / 30f;
    const double LongestMatchSeconds = 900;

    readonly string data = Directory.CreateTempSubdirectory("won-").FullName;

    public void Dispose() => Directory.Delete(data, recursive: true);

    [Fact]
    public void The_loudest_second_of_a_match_is_that_of_the_hit_that_wins_it()
    {
        var sound = new SoundRecording();
        var host = new Host(
            new()
            {
                DataPath = data,
                Seed = 1,
                Speakers = sound,
            }
        );
        host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND");
        host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "AUS");
        MatchSetup.Choose(host.Preferences, overs: 2, playerBatsFirst: false);
        ZorvantaGame.LetComputerPlay(host);
        ZorvantaGame.Begin(host, SceneNames.Match);
        host.AwaitScene(SceneNames.Match);

        var match = host.Scenes.Require<MatchManager>();
        PlayUntil(() => match.Engine.Progress.IsChase);
        match.Engine.Scorer.InningsReset(2, Score.MAX_WICKETS, targetRuns: 1, potentialRunRate: 6, Innings.Second, resetScore: true);
        double won = 0;
        PlayUntil(() =>
        {
            if (match.RunsNeeded > 0) // a catch has taken the run back
                won = sound.Seconds;
            return host.Scenes.Require<StatsMenu>().IsOpen;
        });

        Assert.InRange(sound.LoudestSecond, won - 0.5, won + 2);

        void PlayUntil(Func<bool> isReached)
        {
            while (!isReached())
            {
                host.Frame(Frame);
                Assert.True(sound.Seconds < LongestMatchSeconds, $"The match stands still: {string.Join(' ', match.States)}");
            }
        }
    }
}
