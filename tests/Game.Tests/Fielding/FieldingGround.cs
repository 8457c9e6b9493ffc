using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Platform;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Tests.Fielding;

/// <summary>The real match scene, in which the computer plays both sides and a test can hit the ball itself.</summary>
public sealed class FieldingGround : IDisposable
{
    /// <summary>Where the striker hits the ball.</summary>
    public static readonly Vector3 Bat = new(0, 6, 82);

    const float Frame = 1 / 60f;

    public FieldingGround(
        int seed = 1,
        int overs = 50,
        bool showsScreens = false,
        int difficulty = GameData.DIFF_MEDIUM,
        bool isBeach = true,
        string afterShotCamera = "FollowSpiderCamera"
    )
    {
        string folder = Directory.CreateTempSubdirectory("zorvanta-").FullName;
        string settings = $$"""{ "beachProfile": {{(isBeach ? "true" : "false")}}, "afterShotCamera": "{{afterShotCamera}}" }""";
        File.WriteAllText(Path.Combine(folder, "settings.json"), settings);
        Host = new(
            new()
            {
                Seed = seed,
                ShowsScreens = showsScreens,
                DataPath = folder,
            }
        );
        Host.Preferences.Set(GameData.PREFS_LAST_SEL_PLAYER_TEAM, "IND");
        Host.Preferences.Set(GameData.PREFS_LAST_SEL_OPPONENT_TEAM, "AUS");
        Host.Preferences.Set(GameData.PREFS_MATCH_OVERS, overs);
        Host.Preferences.Set(GameData.PREFS_MATCH_DIFFICULTY, difficulty);
        ZorvantaGame.LetComputerPlay(Host);
        ZorvantaGame.Begin(Host, SceneNames.Match);
        Host.AwaitScene(SceneNames.Match);
        Match.Engine.Saving.Saver = null;
    }

    public Host Host { get; }
    public MatchManager Match => Host.Scenes.Find<MatchManager>()!;
    public Ball Ball => Host.Scenes.Find<Ball>()!;
    public FielderController Fielders => Host.Scenes.Find<FielderController>()!;

    public BattingController Batting => Host.Scenes.Find<BattingController>()!;
    public IReadOnlyList<Fielder> Men => Fielders.GetAllFielders();

    public void Dispose() => Directory.Delete(Host.Data.Path, recursive: true);

    /// <summary>Plays until this is true. Returns false if that takes longer than the seconds.</summary>
    public bool PlayUntil(Func<bool> condition, float seconds)
    {
        double end = Host.Time.Now + seconds;
        while (Host.Time.Now < end)
        {
            if (condition())
                return true;
            Host.Controls.BeginFrame();
            Host.Frame(Frame);
        }
        return condition();
    }

    /// <summary>Plays on for so many seconds of the game.</summary>
    public void Wait(float seconds) => PlayUntil(static () => false, seconds);

    /// <summary>The fielder who stands nearest to a place, but for the bowler and the keeper.</summary>
    public Fielder ManNear(float x, float z) =>
        Men.Where(static man => !man.IsBowler && !man.IsKeeper).MinBy(man => Vector3.Distance(man.Position, new(x, 0, z)))!;

    /// <summary>Waits until the next ball comes to the striker.</summary>
    public void AwaitBall()
    {
        Assert.True(PlayUntil(() => Match.CurrentState == MatchManager.State.Ready, 60));
        Assert.True(PlayUntil(() => Match.CurrentState == MatchManager.State.BallDelivered && Ball.Position.Z > 40, 60), "Nobody bowls.");
    }

    /// <summary>Hits the ball to a fielder, or so that it lands before him.</summary>
    public void HitAt(Fielder man, float away, float seconds, bool canBeCaught = true) =>
        Hit(Turn.YawOf(man.Position - Bat), away, seconds, canBeCaught);

    /// <summary>Hits the ball to a place on the ground, which it reaches after these seconds.</summary>
    public void Hit(float angle, float away, float seconds, bool canBeCaught = true)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        Batting.GetStriker().AI!.Reset(); // the stroke and the running are the test's
        Ball.Stop();
        Ball.SetPosition(Bat);
        Ball.GroundPitchCount = 0;
        Ball.SetDestination(new(Bat.X + sin * away, 0, Bat.Z + cos * away), seconds);
        Ball.Reset();
        Ball.Throw(PlayerType.Batsman);
        Match.BallPlayed(Ball, isLoft: seconds > 1, angle, StrikeController.Result.Single_Level_1);
        if (!canBeCaught)
            Ball.GroundPitchCount = 1; // as if it had bounced already
    }
}
