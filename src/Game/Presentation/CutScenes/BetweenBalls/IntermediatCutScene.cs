using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;

namespace Zorvanta.Game.Presentation.CutScenes.BetweenBalls;

/// <summary>The small scenes between two balls. Each has its script in assets/scenes, under the name of its kind.</summary>
sealed class IntermediatCutScene : CutScene, IBetweenBallsScene
{
    // What the commentator says while the bowler taunts the batsman.
    // csharpier-ignore
    static readonly (float Seconds, Comment Line)[] sledgingLines = [(0, Comment.SledgingBegin), (8, Comment.SledgingBegin), (17, Comment.SledgingEnd)];

    // Who is called back at the end. The commentators' scene and another may interrupt each other, and then both are over with the later
    // one.
    Action? sceneFinished;
    Action? commentaryFinished;
    int linesSaid;

    /// <summary>What is shown between two balls. Sledging means that a cricketer taunts an opponent.</summary>
    public enum Scene
    {
        BowlerNotHappy,
        CaptainNotHappy,
        StrikerRelaxing,
        BatsmenDiscussion,
        BowlerSettingField,
        CaptainBowlerDiscussion,
        CheerLeaders4,
        CheerLeaders6,
        CommentaryDiscussion,
        BowlerSledingBatsman,
        BatsmanSledgingBowler,
        CameraFocusGrass,
        Dugout,
    }

    FieldingTeam Field => field ??= Require<FielderController>().Team;
    SceneExtras Extras => field ??= Require<SceneExtras>();
    DugoutManager Bench => field ??= Require<DugoutManager>();
    Fielder? Captain => Field.Fielders.Find(static fielder => fielder.GetProfile().isCaptain);

    // The captain talks with the bowler. If he bowls himself, the first of the others talks with him.
    Fielder? Adviser =>
        Captain is { } captain && captain.GetProfile().id == Field.Bowler.GetProfile().id
            ? Field.Fielders.Find(fielder => fielder.GetProfile().id != captain.GetProfile().id)
            : Captain;

    /// <summary>Plays a scene, but the batsmen talk only during a chase.</summary>
    public void StartScene(Scene scene, Action callback)
    {
        if (scene == Scene.BatsmenDiscussion && Match.RunsNeeded <= 0)
            ShowNothing(callback);
        else
            Show(scene, callback);
    }

    /// <summary>Plays a scene whatever the score is. A kind without a script is over at once.</summary>
    public void Show(Scene scene, Action callback)
    {
        switch (scene)
        {
            case Scene.BowlerNotHappy:
                PlayAbout(scene, Field.Bowler, callback);
                break;
            case Scene.CaptainNotHappy:
                Commentary.Queue(Comment.CaptainNotHappy); // when the comment on the wide is over
                PlayAbout(scene, Adviser, callback);
                break;
            case Scene.CaptainBowlerDiscussion:
                PlayAbout(scene, Adviser, callback);
                break;
            case Scene.Dugout when !Bench.IsReady:
                Show(Scene.BatsmenDiscussion, callback);
                break;
            case Scene.Dugout:
                Play(nameof(Scene.Dugout), callback);
                Bench.ShowDugout();
                break;
            case Scene.CameraFocusGrass:
                Play(nameof(Scene.CameraFocusGrass), callback);
                Extras.ShowGrassText();
                break;
            case Scene.StrikerRelaxing or Scene.BatsmenDiscussion or Scene.BowlerSettingField:
            case Scene.BowlerSledingBatsman or Scene.BatsmanSledgingBowler:
                Play(scene.ToString(), callback);
                break;
            default:
                ShowNothing(callback);
                break;
        }
    }

    public void StartCheerLeadersDance(Action callback)
    {
        Play("CheerLeadersDance", callback);
        MiscManager.PlayCheerLeadersMusic();
        Extras.ShowCheerLeaders(Batting.BattingTeam);
    }

    public void StartCommentaryScene(Scene scene, Action callback, Comment comment)
    {
        if (scene != Scene.CommentaryDiscussion)
        {
            commentaryFinished = null;
            callback();
            return;
        }
        commentaryFinished = callback;
        bool isHindi = Host.Preferences.Get(GameData.PREFS_COMMENTARY_LANG, GameData.COMM_ENGLISH) == GameData.COMM_HINDI;
        Runner.Play(isHindi ? "CommentaryHindi" : "CommentaryEnglish", Finish);
        Extras.ShowCommentators();
        Commentary.Play(comment);
    }

    public void SetGrassTextContent(string text) => Extras.GrassText = text;

    protected override void OnFrame()
    {
        bool isSledging = Runner is { Playing.Name: nameof(Scene.BowlerSledingBatsman), CanSkip: true };
        if (!isSledging || linesSaid == sledgingLines.Length || Runner.Age <= sledgingLines[linesSaid].Seconds)
            return;
        Commentary.Play(sledgingLines[linesSaid].Line);
        linesSaid++;
    }

    void PlayAbout(Scene scene, Fielder? player, Action callback)
    {
        if (player != null)
        {
            Play(scene.ToString(), callback, player);
            return;
        }
        Host.Log.Warn("Player not found!");
        ShowNothing(callback);
    }

    void Play(string script, Action callback, Fielder? hero = null)
    {
        sceneFinished = callback;
        linesSaid = 0;
        Runner.Play(script, Finish, hero);
    }

    // Like a new scene, this replaces the last one: whoever waited for that isn't called back any more.
    void ShowNothing(Action callback)
    {
        sceneFinished = null;
        callback();
    }

    void Finish()
    {
        var (scene, commentary) = (sceneFinished, commentaryFinished);
        sceneFinished = null;
        commentaryFinished = null;
        if (scene != null)
            Match.EnableGameUI(true);
        commentary?.Invoke();
        scene?.Invoke();
    }
}
