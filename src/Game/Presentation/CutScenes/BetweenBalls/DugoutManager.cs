/*
 * Seats two padded batsmen and four others on the bench. SetCostumes stores the team, empties the
 * seats and starts building the five stage sets; OnFrame then dresses the six extras whenever the
 * pair at the crease differs from dressedFor. A caller checks IsReady before ShowDugout, which
 * puts up the sets only, since the people are dressed by then. Without a window neither sets nor
 * bodies are made, and IsReady is true at once.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Rooms;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes.Staging;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.BetweenBalls;

/// <summary>
/// Prepares the batting side's bench for its scene. The next two batsmen have their pads on, and four others sit beside them.
/// </summary>
sealed class DugoutManager : Component, IDugoutManager
{
    const int BatsmenSeats = 2;
    const int OtherSeats = 4;
    const int AllOut = 10;

    /// <summary>
    /// The padded seats come first, because SetFaceTextures reaches the others at BatsmenSeats +
    /// seat: index 2 is bench_1.
    /// </summary>
    static readonly string[] seats =
    [
        .. Enumerable.Range(1, BatsmenSeats).Select(static number => $"padded_{number}"),
        .. Enumerable.Range(1, OtherSeats).Select(static number => $"bench_{number}"),
    ];

    XMLGamePlayers.Team team;
    StageSet bench = null!;
    StageSet helmets = null!;
    StageSet gloves = null!;
    StageSet pads = null!;
    StageSet bats = null!;

    // The batsmen who were at the crease when the men on the bench were dressed.
    (int, int)? dressedFor;

    BattingLineup Batting => field ??= Require<BattingController>().Lineup;
    IScorecard Score => field ??= Require<IScorecard>();
    SceneActors Troupe => field ??= Require<CutSceneRunner>().Troupe;
    StageSet[] Sets => [bench, helmets, gloves, pads, bats];

    /// <summary>Whether the bench, and everything and everybody on it, can be shown.</summary>
    public bool IsReady =>
        !Host.HasWindow || (Array.TrueForAll(Sets, static set => set.IsMade) && seats.All(seat => Troupe.Extra(seat).Actor.Body != null));

    public void SetCostumes(XMLGamePlayers.Team team)
    {
        this.team = team;
        // Forgetting the pair makes the next OnFrame dress the new team even if the same ids are
        // at the crease.
        dressedFor = null;
        if (!Host.HasWindow)
            return;
        // Empty seats hold IsReady at false until the new team is dressed, so the last team's men
        // aren't shown.
        foreach (string seat in seats)
            Troupe.Extra(seat).Actor.Body = null;
        bool isMakeshift = ChosenGround.IsBeach(Host.Preferences) || team.teamType is "STREET" or "SCHOOL" or "CLUB";
        var colors = TeamBadge.Of(Host, team.flag).Colors;
        var costume = TeamWear.Of(Studio.Of(Host), default, team, Outfit.Batsman).Dress.Costume;
        // The three builders share one kit, made when the first of them asks for it.
        var kit = new Lazy<LooseKit>(() => Studio.Of(Host).Things.Kit(costume));
        bench.Build(() => Dugout.Make(team.id, team.country.ToUpperInvariant(), colors, isMakeshift));
        helmets.Build(_ => kit.Value.Helmet, Dugout.Helmets);
        gloves.Build(_ => kit.Value.Gloves, Dugout.Gloves);
        pads.Build(_ => kit.Value.Pads, Dugout.Pads);
        bats.Build(static studio => studio.Things.Bat(), Dugout.Bats);
    }

    public void ShowDugout() => Array.ForEach(Sets, static set => set.PutUp());

    /// <summary>Who sits on the bench with pads on, and who beside them, both in batting order.</summary>
    public static (XMLGamePlayers.Player[] Batsmen, XMLGamePlayers.Player[] Others) SeatPlayers(
        IEnumerable<XMLGamePlayers.Player> players,
        (int, int) atTheCrease,
        Predicate<int> isOut
    )
    {
        // With ids 1 to 11, 1 and 4 at the crease and 2 and 3 out, the batsmen are 5 and 6, and
        // the others are 2, 3, 7 and 8.
        var waiting = players.Where(player => player.id != atTheCrease.Item1 && player.id != atTheCrease.Item2).ToArray();
        var batsmen = waiting.Where(player => !isOut(player.id)).Take(BatsmenSeats).ToArray();
        return (batsmen, [.. waiting.ExceptBy(batsmen.Select(static man => man.id), static player => player.id).Take(OtherSeats)]);
    }

    protected override void OnCreate()
    {
        bench = Object.Add<StageSet>();
        helmets = Object.Add<StageSet>();
        gloves = Object.Add<StageSet>();
        pads = Object.Add<StageSet>();
        bats = Object.Add<StageSet>();
    }

    // The bench is dressed anew as soon as somebody has left it for the crease, long before it is shown.
    protected override void OnFrame()
    {
        // The pair is compared in order, so (3, 4) and (4, 3) count as different and dress the
        // bench again.
        if (!Host.HasWindow || team.id == "" || dressedFor == (Batting.Batsman1.Id, Batting.Batsman2.Id))
            return;
        // Noted before those who are out are counted, so that with ten out the count isn't
        // repeated on each frame.
        dressedFor = (Batting.Batsman1.Id, Batting.Batsman2.Id);
        if (team.players.Count(player => Score.IsBatsmanOut(player.id)) < AllOut)
            SetFaceTextures(dressedFor.Value);
    }

    void SetFaceTextures((int, int) atTheCrease)
    {
        var (batsmen, others) = SeatPlayers(team.players, atTheCrease, Score.IsBatsmanOut);
        for (int seat = 0; seat < BatsmenSeats; seat++)
        {
            var actor = Troupe.Extra(seats[seat]).Actor;
            // The first seat wears a helmet, except in a street team; the second is bareheaded.
            Dress(actor, batsmen, seat, Outfit.Batsman, seat == 0 && team.teamType != "STREET" ? Headgear.Helmet : Headgear.None);
            BodyLoader.Of(Host).Make(actor.Object, static studio => studio.Things.Bat(), bat => actor.Held = bat);
        }
        // Seats 1 and 3, which are bench_2 and bench_4, get the caps.
        for (int seat = 0; seat < OtherSeats; seat++)
            Dress(
                Troupe.Extra(seats[BatsmenSeats + seat]).Actor,
                others,
                seat,
                Outfit.Fielder,
                seat % 2 == 1 ? Headgear.Cap : Headgear.None
            );
    }

    void Dress(Actor actor, XMLGamePlayers.Player[] players, int seat, Outfit outfit, Headgear headgear)
    {
        // With fewer players than seats, the seats left over are emptied, which keeps IsReady
        // false while there is a window.
        if (seat >= players.Length)
        {
            actor.Body = null;
            return;
        }
        var (person, dress) = TeamWear.Of(Studio.Of(Host), players[seat], team, outfit);
        BodyLoader.Of(Host).Dress(actor, person, dress, headgear);
    }
}
