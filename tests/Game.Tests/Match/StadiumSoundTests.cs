/*
 * Listens to a two-over match of the computer against itself through speakers that only keep a
 * list of what is playing. The constructor sets teams, overs and seed before the match scene
 * loads. PlayUntil then moves the game frame by frame and notes in begun when each sound sets in,
 * and SecondsUntil measures from an event to the next matching sound. Sounds that set in during a
 * plain host.Advance are not noted, so tests that need times have to use PlayUntil.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Screens.Pause;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Presentation.Commentary;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Platform;
using Zorvanta.Platform.Sound;
using ExitType = Zorvanta.Game.Presentation.CutScenes.PlayersExitCutScene.ExitType;

namespace Zorvanta.Game.Tests.Match;

/// <summary>What one hears of a match that the computer plays against itself.</summary>
public sealed class StadiumSoundTests : IDisposable
{
    /// <summary>
    /// Twenty-five frames a second; the times in begun are no finer than this.
    /// </summary>
    const float Frame = 0.04f;

    readonly string data = Directory.CreateTempSubdirectory("heard-").FullName;
    readonly SilentSpeakers speakers = new();
    readonly List<(double At, string Name)> begun = [];
    readonly Host host;
    HashSet<string> playing = [];

    /// <summary>
    /// Runs anew for each test, since xUnit makes a new object every time; each test thus has its
    /// own host and data folder.
    /// </summary>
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
        host.AwaitScene(SceneNames.Match);
    }

    public void Dispose() => Directory.Delete(data, recursive: true);

    [Fact]
    public void First_the_crowd_roars_then_the_commentator_speaks_and_the_winners_are_cheered_before_any_music()
    {
        var climaxes = new List<double>();
        host.Scenes.Require<MatchManager>().Engine.BallOutcomes.Recorded += results =>
        {
            if (results.Any(static result => result is BallResult.Boundary or BallResult.Sixer or BallResult.Wicket_Bowled))
                climaxes.Add(host.Time.Wall);
        };
        // Stays null until the final applause is first heard. The volume of that moment is then
        // kept, whatever the music does later.
        float? musicAtOvation = null;
        var result = host.Scenes.Require<StatsMenu>();
        PlayUntil(() =>
        {
            if (VolumeOf("ovation") + VolumeOf("applause") > 0) // won or lost
                musicAtOvation ??= VolumeOf("gameloop");
            return result.IsOpen;
        });

        Assert.True(climaxes.Count > 3, "Too little has happened.");
        Assert.All(climaxes, climax =>
        {
            Assert.InRange(SecondsUntil(static name => name.StartsWith("audience_cheer", StringComparison.Ordinal), climax), 0, 0.8);
            // Names that begin with a digit are the lines of the commentator, who must leave the
            // crowd the first second.
            Assert.InRange(SecondsUntil(static name => char.IsDigit(name[0]), climax), 1, 1.5);
        });
        Assert.InRange(musicAtOvation!.Value, 0, 0.05f);
        // Once the ovation has had its time to fade, the music must be back.
        host.Advance(BGMManager.OvationFadeSeconds);
        Assert.True(VolumeOf("gameloop") > 0.3f);
    }

    [Fact]
    public void A_play_and_miss_makes_the_crowd_gasp_and_gets_its_line()
    {
        PlayUntil(() => begun.Exists(static sound => sound.Name.StartsWith("audience_gasp", StringComparison.Ordinal)));
        double gasp = host.Time.Wall;
        // One more second lets the commentator's line begin, so that it is in the list when it is
        // looked up.
        PlayUntil(() => host.Time.Wall > gasp + 1);
        string line = $"{CommentryManager.GetCommentNumber(Comment.BatsmanMissedAndSafe)[0]}_";
        Assert.InRange(SecondsUntil(name => name.StartsWith(line, StringComparison.Ordinal), gasp), 0.2, 0.8);
    }

    [Fact]
    public void The_pause_hushes_the_ground_and_the_game_brings_it_back()
    {
        var match = host.Scenes.Require<MatchManager>();
        PlayUntil(() => match.CurrentState == MatchManager.State.BallDelivered);
        float loud = VolumeOf("audience_noise");
        match.OnPause();
        host.Advance(1);
        // The ground must become much quieter without falling silent.
        Assert.InRange(VolumeOf("audience_noise"), loud / 8, loud / 3);
        host.Scenes.Require<PauseMenu>().Resume();
        host.Advance(1);
        Assert.InRange(VolumeOf("audience_noise"), loud / 1.5f, loud * 2);
    }

    [Fact]
    public void A_lost_match_gets_a_polite_hand_that_nobody_takes_home()
    {
        var match = host.Scenes.Require<MatchManager>();
        PlayUntil(() => match.CurrentState == MatchManager.State.BallDelivered);
        // Picks the ending in which the player's side loses: if it is batting, the bowling side
        // wins.
        var lost = match.IsPlayerTeamBatting() ? ExitType.BowlingTeamWon : ExitType.BattingTeamWon;
        host.Scenes.Require<PlayersExitCutScene>().StartPlayersExitScene(lost, "LOST", static () => { });
        host.Advance(2);
        Assert.Equal(0, VolumeOf("ovation"));
        Assert.True(VolumeOf("applause") > 0);

        host.Scenes.Load(SceneNames.LoadingHome);
        PlayUntil(() => host.Scenes.Current != SceneNames.Match);
        host.Advance(1);
        // The applause began in the match and must not go on in the next scene.
        Assert.Equal(0, VolumeOf("applause"));
    }

    /// <summary>
    /// Asks before the first frame and again after each one, and returns only when the condition
    /// holds.
    /// </summary>
    void PlayUntil(Func<bool> isReached)
    {
        while (!isReached())
        {
            host.Frame(Frame);
            // A set of names, so a sound on two channels counts once, and one that starts again
            // while it still plays is not noted anew.
            HashSet<string> now = [.. speakers.Playing.Select(static sound => sound.Name)];
            begun.AddRange(now.Except(playing).Select(name => (host.Time.Wall, name)));
            playing = now;
        }
    }

    /// <summary>
    /// A sound that is not playing gives the default entry and so a volume of 0.
    /// </summary>
    float VolumeOf(string name) => speakers.Playing.FirstOrDefault(sound => sound.Name == name).Tone.Volume;

    /// <summary>
    /// The list is in order of time, so the first match is the earliest. If there is none, First
    /// throws and the test fails.
    /// </summary>
    double SecondsUntil(Predicate<string> isIt, double after) => begun.First(sound => sound.At >= after && isIt(sound.Name)).At - after;
}
