using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes.Ceremonies;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>
/// Opens a new match: a film of what is to come, which tells of the teams, the pitch and the weather, and ends at the toss.
/// </summary>
sealed class MatchIntroScene : CutScene, IMatchIntroScene
{
    const string Film = "MatchIntro";

    static readonly string[] batters = ["batter_1", "batter_2", "batter_3"];

    public enum Panel
    {
        MatchInfo,
        PitchInfo,
        FieldingEleven,
        BattingEleven,
    }

    /// <summary>Each panel has the time of one caption of the film.</summary>
    public Panel Shown => Runner.CaptionNumber is >= 0 and var number ? (Panel)number : Panel.BattingEleven;

    internal MatchFacts Facts { get; private set; } = null!;

    /// <summary>Adds the closed scene.</summary>
    public static void AddTo(SceneDirector scene)
    {
        var intro = scene.Add("match intro");
        intro.IsOn = false;
        intro.Add<MatchIntroScene>();
        intro.Add<IntroPanels>();
    }

    /// <summary>Closing it ends the film, and sends its people off: the toss has its own.</summary>
    public void Enable(bool enable)
    {
        if (!enable && Object.IsOn)
        {
            Runner.Stop();
            foreach (var man in Runner.Troupe.OnStage.Values)
                man.Actor.Body = null; // they aren't seen again, and bodies are large
            Runner.Strike();
        }
        Object.IsOn = enable;
    }

    /// <summary>Where no scenes are shown, nobody calls the toss either.</summary>
    public void StartCamAnim() => Fly(Runner.ShowsScenes ? GoToToss : SkipIntro);

    public void Fly(Action callback)
    {
        FillDetails();
        Runner.Play(Film, callback);
        if (Runner.ShowsScenes)
            Dress();
    }

    // Dressed already are the side that is expected to field, three of those who are to bat, and who keeps them apart.
    void Dress()
    {
        if (Runner.PerformerOf("referee") is { } referee)
            Require<Umpire>().DressDouble(referee.Actor);
        CeremonyCast.CaptainFirst(Facts.Fielding.Team, Match.IsStreetMatch()).Dress(Host, Runner.Troupe);
        // The first of them plays a right-hander's stroke.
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

    /// <summary>A beach match comes with its toss played.</summary>
    public void GoToToss()
    {
        if (ChosenGround.IsBeach(Host.Preferences))
            SkipIntro();
        else
            Match.EnableTossScene();
    }

    /// <summary>Leaves out the toss as well: the side that was chosen before the match bats first.</summary>
    public void SkipIntro() => Match.StartGame();

    // The match takes its rain from here, so this comes before anybody can skip.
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
