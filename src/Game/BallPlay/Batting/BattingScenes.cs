using Zorvanta.Platform.Scenes;
using static Zorvanta.Game.BallPlay.Batting.BattingScene;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Lends the batsmen to the scenes between the balls, and puts them back. The parts are words of the batsmen's page of motions.</summary>
public sealed class BattingScenes(BattingLineup lineup)
{
    const string DancingTeam = "BAN",
        KneelingLand = "PAK_";

    // What a non-striker does after a scene depends on the bowler's side.
    const string Watching = "watching";

    enum Who
    {
        First,
        Second,
        Striker,
        NonStriker,

        /// <summary>The striker if the scene names him, else the non-striker.</summary>
        Named,
        PartnerOfNamed,

        /// <summary>The one whom the scene names; nobody if he isn't at the crease.</summary>
        Hero,
        PartnerOfHero,
    }

    enum Staging
    {
        /// <summary>The motion carries its own place, seen from the middle of the pitch, and is a right-hander's.</summary>
        Centre,
        InPlace,
        Hidden,
    }

    /// <param name="After">What he does when the scene ends; with none he goes on as he is.</param>
    sealed record Role(Who Who, string Part, Staging Staging = Staging.Centre, string? After = "stand", float Fade = 0);

    static readonly Role bystander = new(Who.PartnerOfNamed, "stand", Staging.InPlace, After: null);

    // csharpier-ignore
    static readonly Dictionary<BattingScene, Role[]> roles = new()
    {
        [BatsmenEntry]              = [new(Who.First, "entry_1"), new(Who.Second, "entry_2")],
        [BatsmanEnter]              = [new(Who.Named, "enter")],
        [RetireBatsmanEnter]        = [new(Who.Named, "enter_retired")],
        [NonRetireBatsmanEnter]     = [new(Who.Named, "enter_with_retired")],
        [BatsmanExitShame]          = [new(Who.Named, "exit_shame"), bystander],
        [BatsmanExitFrustrated]     = [new(Who.Named, "exit_frustrated"), bystander],
        [BatsmanExitProud]          = [new(Who.Named, "exit_proud"), bystander],
        [RetireBatsmanExit]         = [new(Who.Named, "exit_retired"), bystander],
        [BatsmenExitNeutral]        = [new(Who.First, "exit_neutral_1", After: "stance", Fade: 0.25f),
                                       new(Who.Second, "exit_neutral_2", After: "stance", Fade: 0.25f)],
        [MatchWon]                  = [new(Who.First, "won_1"), new(Who.Second, "won_2")],
        [MatchLost]                 = [new(Who.First, "lost_1"), new(Who.Second, "lost_2")],
        [StrikerRelaxing]           = [new(Who.Striker, "relax", Staging.InPlace, "stance", Batsman.Ease)],
        [BatsmenDiscussion]         = [new(Who.Striker, "discuss_striker", After: "stance", Fade: 0.05f),
                                       new(Who.NonStriker, "discuss_non_striker", After: Watching)],
        [StrikerOut]                = [new(Who.Striker, "out", Staging.InPlace), new(Who.NonStriker, "gaze", Staging.InPlace)],
        [StrikerReactingToSledging] = [new(Who.Striker, "hear_sledging", After: "stance")],
        [BatsmanHalfCentury]        = [new(Who.Hero, "half_century"), new(Who.PartnerOfHero, "", Staging.Hidden, After: null)],
        [BatsmanFullCentury]        = [new(Who.Hero, "century")],
        [DRS]                       = [new(Who.Striker, "review_striker", After: "stance"),
                                       new(Who.NonStriker, "review_non_striker", After: Watching)],
        [AppealDRS]                 = [new(Who.Striker, "ask_for_review", Staging.InPlace, After: null)],
    };

    readonly Dictionary<Batsman, Place> placesBefore = [];

    public static BattingScene ExitIn(BatsmanMood mood) =>
        mood switch
        {
            BatsmanMood.Shame => BatsmanExitShame,
            BatsmanMood.Frustrated => BatsmanExitFrustrated,
            _ => BatsmanExitProud,
        };

    /// <param name="id">The player whom the scene is about, if it is about one.</param>
    public void Begin(BattingScene scene, int id = 0)
    {
        foreach (var role in roles[scene])
            if (Cast(role.Who, id) is { } batsman)
                Take(batsman, role);
    }

    public void End(BattingScene scene, int id = 0)
    {
        foreach (var role in roles[scene])
            if (Cast(role.Who, id) is { } batsman)
                Leave(batsman, role);
    }

    void Take(Batsman batsman, Role role)
    {
        if (role.Staging == Staging.Hidden)
        {
            batsman.Object.IsOn = false;
            return;
        }
        if (role.Staging == Staging.Centre)
        {
            placesBefore[batsman] = batsman.Object.Place;
            (batsman.Object.Place, batsman.Body.IsMirrored) = (Place.Origin, false);
        }
        batsman.CurrentState = Batsman.State.Idle;
        batsman.Body.Play(InHisOwnWay(role.Part, batsman));
    }

    void Leave(Batsman batsman, Role role)
    {
        batsman.Object.IsOn = true;
        if (role.Staging == Staging.Centre && placesBefore.Remove(batsman, out var place))
            (batsman.Object.Place, batsman.Body.IsMirrored) = (place, batsman.IsLeftHand);
        if (role.After != null)
            batsman.Body.Play(role.After == Watching ? batsman.NonStrikerIdle : role.After, role.Fade);
    }

    /// <summary>Some teams have celebrations of their own.</summary>
    string InHisOwnWay(string part, Batsman batsman) =>
        part switch
        {
            "won_1" when lineup.BattingTeam.id == DancingTeam => "won_dancing_1",
            "won_2" when lineup.BattingTeam.id == DancingTeam => "won_dancing_2",
            "century" when batsman.GetProfile().faceId.StartsWith(KneelingLand, StringComparison.Ordinal) => "century_kneeling",
            _ => part,
        };

    Batsman? Cast(Who who, int id)
    {
        var named = lineup.Striker.Id == id ? lineup.Striker : lineup.NonStriker;
        return who switch
        {
            Who.First => lineup.Batsman1,
            Who.Second => lineup.Batsman2,
            Who.Striker => lineup.Striker,
            Who.NonStriker => lineup.NonStriker,
            Who.Hero or Who.PartnerOfHero when named.Id != id => null,
            Who.Named or Who.Hero => named,
            _ => lineup.PartnerOf(named),
        };
    }
}
