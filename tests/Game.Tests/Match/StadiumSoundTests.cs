using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match;
using Zorvanta.Game.Match.Balls;
using Zorvanta.Game.Match.Results;
using Zorvanta.Game.Match.Stadium;
using Zorvanta.Platform;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Tests.Match;

/// <summary>What one hears of a match that the computer plays against itself.</summary>
public sealed class StadiumSoundTests : IDisposable
{
    const float Frame = 0.04f;

    readonly string data = Directory.CreateTempSubdirectory("heard-").FullName;
    readonly SilentSpeakers speakers = new();
    readonly List<(double At, string Name)> begun = [];
    readonly List<(double At, BallResult[] Results)> climaxes = [];
    readonly Host host;
    HashSet<string> playing = [];

    public StadiumSoundTests()
    {
        host = new Host(
            new()
            {
                DataPath = data,
                Seed = 7,
                Speakers = speakers,
            }
        );
        host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND");
        host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "AUS");
        host.Preferences.Set(GameData.PREFS_MATCH_OVERS, 2);
        ZorvantaGame.LetComputerPlay(host);
        ZorvantaGame.Begin(host, SceneNames.Match);
        while (host.Scenes.Current != SceneNames.Match)
        {
            host.Frame(Frame);
            Thread.Sleep(1); // The ground is being made on worker threads.
        }
    }

    public void Dispose() => Directory.Delete(data, recursive: true);

    [Fact]
    public void First_the_crowd_roars_and_then_the_commentator_speaks()
    {
        Watch();
        Assert.True(climaxes.Count > 3, "Too little has happened.");
        Assert.All(climaxes, climax =>
        {
            Assert.InRange(First("audience_cheer", climax.At), 0, 0.8);
            Assert.InRange(begun.First(sound => sound.At >= climax.At && char.IsDigit(sound.Name[0])).At - climax.At, 1, 1.5);
        });
    }

    void Watch()
    {
        host.Scenes.Require<MatchManager>().Engine.Funnel.Recorded += results =>
        {
            if (results.Any(static result => result is BallResult.Boundary or BallResult.Sixer or BallResult.Wicket_Bowled))
                climaxes.Add((host.Time.Wall, results));
        };
        while (!host.Scenes.Require<StatsMenu>().IsOpen)
        {
            host.Frame(Frame);
            HashSet<string> now = [.. speakers.Playing.Select(static sound => sound.Name)];
            begun.AddRange(now.Except(playing).Select(name => (host.Time.Wall, name)));
            playing = now;
        }
    }

    double First(string name, double after) =>
        begun.First(sound => sound.At >= after && sound.Name.StartsWith(name, StringComparison.Ordinal)).At - after;
}
