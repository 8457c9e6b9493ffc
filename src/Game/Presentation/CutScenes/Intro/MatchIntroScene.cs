using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes.Ceremonies;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.Intro;

/// <summary>
/// Opens a new match: a flight over the ground that tells of the teams, the pitch and the weather, and lands at the toss.
/// </summary>
sealed class MatchIntroScene : CutScene, IMatchIntroScene
{
    const string Flight = "MatchIntro";

    public enum Panel
    {
        MatchInfo,
        PitchInfo,
        PlayersList,
    }

    /// <summary>Each panel has the time of one caption of the flight.</summary>
    public Panel Shown => Runner.CaptionNumber is >= 0 and var number ? (Panel)number : Panel.PlayersList;

    internal MatchFacts Facts { get; private set; } = null!;

    /// <summary>Adds the closed scene.</summary>
    public static void AddTo(SceneDirector scene)
    {
        var intro = scene.Add("match intro");
        intro.IsOn = false;
        intro.Add<MatchIntroScene>();
        intro.Add<IntroPanels>();
    }

    /// <summary>Closing it ends the flight, and sends its people off: the toss has its own.</summary>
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

    /// <summary>Where nobody watches, nobody is there to call the toss either.</summary>
    public void StartCamAnim() => Fly(Runner.IsWatched ? GoToToss : SkipIntro);

    public void Fly(Action callback)
    {
        FillDetails();
        Runner.Play(Flight, callback);
        if (Runner.IsWatched)
            Dress();
    }

    // Dressed already are the side that is expected to field, and the opener whom its fastest man bowls to.
    void Dress()
    {
        bool batsFirst = MatchSetup.Read(Host.Preferences).PlayerBatsFirst;
        var (batting, fielding) = batsFirst ? (Facts.Mine, Facts.Theirs) : (Facts.Theirs, Facts.Mine);
        var cast = CeremonyCast.CaptainFirst(fielding, Match.IsStreetMatch());
        cast.Dress(Host, Runner.Troupe);
        if (Runner.PerformerOf("quick") is { } quick)
            cast.Dress(Host, quick.Actor, QuickOf(fielding), Headgear.None);
        if (Runner.PerformerOf("opener") is { } opener)
            DressOpener(opener.Actor, batting);
    }

    // Both are right-handed, as their motions are.
    static XMLGamePlayers.Player QuickOf(XMLGamePlayers.Team team) =>
        team
            .players.Where(static player => BowlersOfInnings.KindOf(player) == BowlingType.RightArmFast)
            .DefaultIfEmpty(team.players[^1])
            .First();

    void DressOpener(Actor actor, XMLGamePlayers.Team team)
    {
        if (!Host.HasWindow)
            return;
        var player = team
            .players.Where(static player => player.battingStyle is not ("Left" or "LEFT"))
            .DefaultIfEmpty(team.players[0])
            .First();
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
