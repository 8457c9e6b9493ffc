/*
 * Builds a host around a match scene with scripted batting and bowling, and lets tests drive it
 * frame by frame. The constructor prepares the assets, the data folder and the preferences before
 * it loads the scene. Bowl then waits for the bowler, hands over the script of one ball and plays
 * on, Hit turns runs into such scripts, and PlayOut goes to the end. They rely on PlayUntil, which
 * stops at the result and fails if the match hangs.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match;
using Zorvanta.Game.Match.Headless;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.AutoPlay;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Results;
using Zorvanta.Game.Tests.Foundation;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Game.Tests.WholeGame;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Storage;
using Zorvanta.Platform.Timing;
using Shot = Zorvanta.Game.BallPlay.Shots.StrikeController.Result;

namespace Zorvanta.Game.Tests.Match;

/// <summary>A match scene with scripted play, and somebody who presses OK on every screen.</summary>
sealed class MatchGround : IDisposable
{
    // Two teams of eleven: seven batsmen with a keeper, and six who bowl.
    static readonly Lazy<string> assets = new(() =>
    {
        // Made on first use and shared by the grounds, unlike the data folder, which belongs to
        // one match. The match tables are copied, while settings and squads are written here.
        string folder = Directory.CreateTempSubdirectory("ground-").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "match"));
        foreach (string table in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "assets", "match")))
            File.Copy(table, Path.Combine(folder, "match", Path.GetFileName(table)));
        File.WriteAllText(Path.Combine(folder, "settings.json"), "{\"encryptKey\":\"12345678\"}");
        // The same two squads go into each of the three files, so player ids mean the same in
        // them: 1 to 11 for IND and 21 to 31 for AUS.
        foreach (string squads in new[] { "player_data", "career_player_data", "challenge_player_data" })
            File.WriteAllText(Path.Combine(folder, squads + ".xml"), SquadXml.File(Team("IND", firstId: 1), Team("AUS", firstId: 21)));
        return folder;
    });

    readonly int seed;

    public MatchGround(
        int overs = 2,
        int seed = 1,
        string? data = null,
        bool playerBats = true,
        bool isBeach = true,
        bool saves = true,
        int format = GameData.QUICK_MATCH,
        Action<PreferenceStore>? choose = null,
        Action<SceneObject>? add = null
    )
    {
        this.seed = seed;
        // A folder that is passed in continues the game saved there, otherwise the match starts in
        // a new one.
        data ??= MemoryFolder.Create("match");
        if (!isBeach)
            File.WriteAllText(Path.Combine(data, "settings.json"), "{\"beachProfile\":false}");
        Host = new(
            new()
            {
                AssetPath = assets.Value,
                DataPath = data,
                Seed = seed,
            }
        );
        AllScenes.KeepLoading(Host.Scenes);
        // A restarted game finds its format here and keeps its earlier choices. The arguments for
        // overs, toss and format, and choose, have no effect then, so Restarted needs to pass only
        // the seed and the folder.
        if (!Host.Preferences.Has(GameData.PREFS_MATCH_FORMAT))
        {
            Host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND");
            Host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "AUS");
            Host.Preferences.Set(GameData.PREFS_MATCH_FORMAT, format);
            Host.Preferences.Set(GameData.PREFS_MATCH_OVERS, overs);
            Host.Preferences.Set(GameData.PREFS_MATCH_TOSS, playerBats ? GameData.TOSS_BATTING : GameData.TOSS_BOWLING);
            // Comes after the defaults, so that a test can override them, and before they are
            // saved.
            choose?.Invoke(Host.Preferences);
            Host.Preferences.Save();
        }
        // The recipe has to be registered before the scene is loaded by its name.
        Host.Scenes.Register(Scripted(seed, add));
        Host.Scenes.Load(SceneNames.Match);
        Host.Frame(0);
        if (!saves)
            Match.Engine.Saving.Saver = null;
    }

    public Host Host { get; }
    public MatchManager Match => Host.Scenes.Find<MatchManager>()!;
    public ScoreController Score => Host.Scenes.Find<ScoreController>()!;
    public AutoScore Simulator => Host.Scenes.Find<AutoScore>()!;
    public StatsMenu Result => Host.Scenes.Find<StatsMenu>()!;
    public ScriptedPlay Play => Host.Scenes.Find<ScriptedPlay>()!;

    /// <summary>The match scene with scripted play, for any game that knows the other scenes.</summary>
    public static SceneRecipe Scripted(int seed, Action<SceneObject>? add = null) => new(SceneNames.Match, scene =>
        {
            MatchScene.AddTo(scene);
            var field = scene.Add("field");
            field.Add<ScriptedBatting>();
            field.Add<ScriptedBowling>();
            field.Add<ScriptedPlay>(play => play.Seed = seed);
            add?.Invoke(field);
            BareGround.AddTo(scene);
            scene.Add("autoPilot").Add<AutoPilot>();
        });

    /// <summary>The same game, closed and started again. Only one of them is disposed of, because they share a folder.</summary>
    public MatchGround Restarted() => new(seed: seed, data: Host.Data.Path);

    public void Dispose() => Directory.Delete(Host.Data.Path, recursive: true);

    public void Frame() => Host.Frame(0.1f);

    /// <summary>Plays until this holds, or the result is shown.</summary>
    public void PlayUntil(Func<bool> condition)
    {
        // The condition is tested before the first frame, so nothing is played if it holds
        // already. The limit on frames turns a match that hangs into a failure that names the ball
        // and the states.
        for (int frames = 0; !condition() && !Result.IsOpen; frames++)
        {
            Frame();
            Assert.True(frames < 400_000, $"The match stands still after ball {Play.BallsBowled}: {string.Join(' ', Match.States)}");
        }
    }

    /// <summary>Waits for the bowler, bowls this ball, and plays until the next one or the end of the innings.</summary>
    public void Bowl(Action<ScriptedPlay> ball)
    {
        // This replacement has no steps, so no ball is played by itself before the test gives its
        // own.
        Play.NextBall = Enumerable.Empty<Wait>().GetEnumerator;
        PlayUntil(() => Play.IsBowlerReady);
        // Read before the ball is handed over, or the wait below could miss it and last one ball
        // longer.
        int number = Play.BallsBowled;
        ball(Play);
        PlayUntil(() => Play.BallsBowled > number || Match.CurrentGameStatus == MatchManager.GameStatus.GameEnded);
    }

    /// <summary>Bowls a ball for each of these, off which so many runs are made.</summary>
    public void Hit(params int[] runs)
    {
        foreach (int made in runs)
            Bowl(play => Hit(play, made));
    }

    public void PlayFrames(int count)
    {
        for (int i = 0; i < count && !Result.IsOpen; i++)
            Frame();
    }

    public void PlayOut() => PlayUntil(() => false);

    static void Hit(ScriptedPlay play, int runs)
    {
        // The steps follow the course of a ball: delivery, contact, then either the boundary or
        // the running and the return. A 6 goes through the air and a 4 along the ground, while
        // other numbers, also 0 and 5, are run.
        play.Deliver();
        play.Hit(runs == 6 ? Shot.Six_Level_5 : Shot.Single_Level_1, inTheAir: runs == 6);
        if (runs is 4 or 6)
            play.Boundary();
        else
        {
            play.Run(runs);
            play.Return();
        }
    }

    /// <summary>
    /// Ids follow the batting order. Batting falls from 79 for the first to 73 for the seventh and
    /// is 25 after that, while bowling is 75 from the sixth on. The sixth, who keeps wicket, and
    /// the seventh therefore have both.
    /// </summary>
    static string Team(string id, int firstId) =>
        SquadXml.Team(
            id,
            name: id,
            Enumerable
                .Range(1, 11)
                .Select(order =>
                    SquadXml.Player(
                        firstId + order - 1,
                        order,
                        name: $"P{firstId + order - 1}",
                        isCaptain: order == 1,
                        isKeeper: order == 6,
                        batting: order < 8 ? 80 - order : 25,
                        bowling: order > 5 ? 75 : 20
                    )
                )
        );
}
