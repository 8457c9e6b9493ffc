using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes.Ceremonies;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>Opens a new match with a film about the teams, the pitch and the weather. It ends at the toss.</summary>
sealed class MatchIntroScene : CutScene, IMatchIntroScene
{
    const string SceneName = "MatchIntro";

    static readonly string[] batters = ["batter_1", "batter_2", "batter_3"];

    public enum Panel
    {
        MatchInfo,
        PitchInfo,
        FieldingEleven,
        BattingEleven,
    }

    public Panel Shown => Runner.CaptionNumber is { } number ? (Panel)number : Panel.BattingEleven;

    internal MatchFacts Facts { get; private set; } = null!;

    public static void AddTo(SceneDirector scene)
    {
        var intro = scene.Add("match intro");
        intro.IsOn = false;
        intro.Add<MatchIntroScene>();
        intro.Add<IntroPanels>();
    }

    /// <summary>Switching it off ends the film and removes its people, because the toss has others.</summary>
    public void Enable(bool enable)
    {
        if (!enable && Object.IsOn)
        {
            Runner.Stop();
            foreach (var man in Runner.Troupe.OnStage.Values)
                man.Actor.Body = null; // they aren't seen again, and bodies need much memory
            Runner.ClearStage();
        }
        Object.IsOn = enable;
    }

    /// <summary>Plays the film. After it comes the toss, or the first ball if no scenes are shown.</summary>
    public void StartCamAnim() => PlayFilm(Runner.ShowsScenes ? GoToToss : SkipIntro);

    public void PlayFilm(Action callback)
    {
        FillDetails();
        Runner.Play(SceneName, callback);
        if (Runner.ShowsScenes)
            Dress();
    }

    // The film shows the fielding side, three batsmen of the other, and an umpire. Who really bats is only known after the toss.
    void Dress()
    {
        if (Runner.PerformerOf("referee") is { } referee)
            Require<Umpire>().DressDouble(referee.Actor);
        CeremonyCast.CaptainFirst(Facts.Fielding.Team, Match.IsStreetMatch()).Dress(Host, Runner.Troupe);
        // the first batsman plays a right-hander's stroke
        foreach (var (name, batsman) in batters.Zip(Facts.Batting.Team.players.OrderBy(static player => player.BatsLeftHanded)))
            if (Runner.PerformerOf(name) is { } batter)
                DressBatter(batter.Actor, batsman, Facts.Batting.Team);
    }

    void DressBatter(Actor actor, XMLGamePlayers.Player player, XMLGamePlayers.Team team)
    {
        if (!Host.HasWindow)
            return;
        var (person, dress) = TeamWear.Of(Studio.Of(Host), player, team, Outfit.Batsman);
        BodyLoader.Of(Host).Dress(actor, person, dress, Match.IsStreetMatch() ? Headgear.None : Headgear.Helmet);
        BodyLoader.Of(Host).Make(actor.Object, static studio => studio.Things.Bat(), bat => actor.Held = bat);
    }

    /// <summary>On a beach, the toss has already been played before the match.</summary>
    public void GoToToss()
    {
        if (ChosenGround.IsBeach(Host.Preferences))
            SkipIntro();
        else
            Match.EnableTossScene();
    }

    /// <summary>Skips the toss as well. The side that was chosen before the match bats first.</summary>
    public void SkipIntro() => Match.StartGame();

    // This also decides about the rain of the match, so it must come before anybody can skip the film.
    void FillDetails()
    {
        Match.SetRainProbability();
        Facts = new(Host, Require<XMLGamePlayers>(), Match.RainProbability);
        Commentary.Play(Comment.Salutation);
        if (Facts.MatchTime is not (GameData.TIME_DAY_OVERCAST or GameData.TIME_NIGHT_OVERCAST))
            return;
        Match.SetOverCastSkybox(Facts.MatchTime);
        Commentary.Queue(Comment.WeatherForecastRainy);
    }
}
