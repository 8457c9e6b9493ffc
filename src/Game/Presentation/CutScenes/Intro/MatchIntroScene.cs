using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes.Filming;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>Opens a new match: a flight over the ground that tells of the teams, the pitch and the weather, and lands at the toss.</summary>
public sealed class MatchIntroScene : Component, IMatchIntroScene
{
    // One leg for each panel. They stay above the field, which is all that the grounds have in common.
    // csharpier-ignore
    static readonly (Panel Panel, CameraMove Move)[] flight =
    [
        (Panel.MatchInfo, new(
            new(0, new(400, 250, -400), new(-60, 10, 120), 54),
            new(2.5f, new(230, 195, -490), new(-30, 14, 130), 52),
            new(5, new(40, 135, -510), new(0, 22, 150), 50))),
        (Panel.PitchInfo, new(
            new(5, new(-34, 26, -185), new(0, 0, -20), 42),
            new(7, new(-25, 15, -110), new(2, 2, 50), 42),
            new(9, new(-19, 9, -35), new(6, 7, 130), 42))),
        (Panel.PlayersList, new(
            new(9, new(-150, 22, -120), new(260, 105, 480), 48, 200),
            new(14, new(-60, 44, -190), new(20, 110, 560), 48, 200))),
    ];

    IBroadcastMatch match = null!;
    double began;

    public enum Panel
    {
        MatchInfo,
        PitchInfo,
        PlayersList,
    }

    public Panel Shown => Leg.Panel;

    internal MatchFacts Facts { get; private set; } = null!;

    float Age => (float)(Time.Now - began);

    (Panel Panel, CameraMove Move) Leg
    {
        get
        {
            foreach (var leg in flight)
                if (Age < leg.Move.End)
                    return leg;
            return flight[^1];
        }
    }

    /// <summary>Adds the closed scene. Its camera has the last word, so add it after the others.</summary>
    public static void AddTo(SceneDirector scene)
    {
        var intro = scene.Add("match intro");
        intro.IsOn = false;
        intro.Add<MatchIntroScene>();
        intro.Add<IntroPanels>();
    }

    public void Enable(bool enable) => Object.IsOn = enable;

    public void StartCamAnim()
    {
        began = Time.Now;
        FillDetails();
        After(flight[^1].Move.End, GoToToss);
    }

    public void GoToToss() => match.EnableTossScene();

    /// <summary>Leaves out the toss as well: the side that was chosen before the match bats first.</summary>
    public void SkipIntro() => match.StartGame();

    protected override void OnCreate() => match = Require<IBroadcastMatch>();

    protected override void OnLateStep()
    {
        var (key, camera) = (Leg.Move.At(Age), Host.View.Camera);
        (camera.Position, camera.FieldOfView, camera.BlurBeyond) = (key.Eye, key.FieldOfView, key.BlurBeyond);
        camera.Near = Math.Clamp(key.Eye.Y / 8, 1.5f, 10);
        camera.LookAt(key.Target);
    }

    // The match takes its rain from here, so this comes before anybody can skip.
    void FillDetails()
    {
        match.SetRainProbability();
        Facts = new(Host, Require<XMLGamePlayers>(), match.RainProbability);
        var commentary = Require<ICommentryManager>();
        commentary.Play(Comment.Salutation);
        if (Facts.MatchTime is not (GameData.TIME_DAY_OVERCAST or GameData.TIME_NIGHT_OVERCAST))
            return;
        match.SetOverCastSkybox(Facts.MatchTime);
        commentary.Queue(Comment.WeatherForecastRainy);
    }
}
