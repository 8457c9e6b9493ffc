/*
 * Dresses the cast of a ceremony and puts its props, light, fireworks and cap on the stage of the
 * scene that CutSceneRunner is playing. PutUp comes first, because the methods that build things
 * read the Cast it sets, and some also read the cues of the playing script. In a game with a
 * window it shuts the curtain and holds time, and OnFrame undoes both once BodyLoader is no longer
 * busy. OnLateStep then moves the bike and redraws the fireworks. When the troupe is cleared,
 * Clear takes everything away again.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Rooms;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Presentation.Commentary;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Presentation.CutScenes.Ceremonies;

/// <summary>The things on the stage of a ceremony. Until all are made, the curtain is closed and time stands still.</summary>
sealed class CeremonySet : Component
{
    const float RoomRadius = 150;

    // The back wall of the dressing room, and the same one again on both sides.
    static readonly Place[] walls = [new(0, 0, -30, 180), new(-31.5f, 0, 1.5f, 270), new(31.5f, 0, 1.5f, 90)];

    /// <summary>
    /// The view's list of props is shared with others, so this remembers which of them belong to
    /// the ceremony and must go with it.
    /// </summary>
    readonly List<Prop> props = [];
    (Fireworks Show, float Start)? fireworks;
    /// <summary>
    /// The number of the next rocket whose bang is still to be heard.
    /// </summary>
    int shellsBurst;
    (Prop Prop, SceneObject Rider)? bike;
    /// <summary>
    /// Kept so that Clear can cancel it. Otherwise the cap could change heads after the ceremony
    /// has left the stage.
    /// </summary>
    DelayedCall? capping;
    bool isGettingReady;

    public CeremonyCast? Cast { get; private set; }

    public string? Cup { get; private set; }

    CutSceneRunner Runner => field ??= Require<CutSceneRunner>();
    Place Stage => Runner.Troupe.Stage;
    TeamColors Colors => TeamBadge.Of(Host, Cast!.Team.flag).Colors;

    public void PutUp(CeremonyCast cast)
    {
        Cast = cast;
        cast.Dress(Host, Runner.Troupe);
        // A presenter is dressed only if the script has a role with the figure's name. PerformerOf
        // gives null for the others.
        foreach (var figure in (CommentaryChar.Figure[])[CommentaryChar.Figure.pc_char1, CommentaryChar.Figure.pc_char2])
            if (Runner.PerformerOf(figure.ToString()) is { } presenter)
                Require<CommentaryChar>().Dress(presenter.Actor, figure);
        // Without a window there is nothing to hide, so time runs on and OnFrame has nothing to
        // release.
        if (!Host.HasWindow)
            return;
        isGettingReady = true;
        Require<ICurtain>().Shut();
        Time.Hold(this);
    }

    public void HandOver(string trophy)
    {
        Cup = trophy;
        var captain = ActorOf(CeremonyCast.First);
        Make(studio => studio.Things.Trophy(trophy), cup => captain.Held = cup);
    }

    /// <summary>The second man holds the cap until the cue "capped". From then on the first one wears it.</summary>
    public void HandOverCap()
    {
        var (newcomer, giver) = (ActorOf(CeremonyCast.First), ActorOf(CeremonyCast.Second));
        var capped = Runner.Troupe.Extra("capped").Actor; // never on the stage: only his body, with the cap on, is needed
        var (team, player) = (Cast!.Team, Cast.Men[0].Player);
        Cast.Dress(Host, capped, player, Headgear.Cap);
        var costume = TeamWear.Of(Studio.Of(Host), player, team, Outfit.Fielder).Dress.Costume;
        Make(studio => studio.Things.Cap(costume), cap => giver.Held = cap);
        // The cap isn't moved from hand to head. The newcomer takes over the whole body of the
        // extra, who wears it already, in the same moment as the giver's hand is emptied.
        capping = After(Runner.Playing!.Cues["capped"], () =>
        {
            newcomer.Body = capped.Body;
            giver.Held = null;
        });
    }

    public void BuildPodium(string trophy, string title)
    {
        var (team, colors) = (Cast!.Team, Colors);
        Make(
            _ => Podium.Make(Competition.OfTrophy(trophy), title, team.id, team.country.ToUpperInvariant(), colors),
            podium => AddProp(podium, Stage, Podium.Radius)
        );
    }

    public void LayFireworks()
    {
        // The cue is the age of the scene at which the first rocket bursts. Show gets the time
        // since then, which is negative while the rockets climb.
        fireworks = (new(Stage, Colors), Runner.Playing!.Cues["lift"]);
        shellsBurst = 0;
    }

    public void BuildDressingRoom()
    {
        var (id, name, colors) = (Cast!.Team.id, Cast.Team.country.ToUpperInvariant(), Colors);
        // The light is turned with the stage and the back wall, so that it falls on the room from
        // the same side wherever the stage is.
        GroundLoader.Of(Host).Indoors = LockerRoom.Light with
        {
            Key = Vector3.Transform(LockerRoom.Light.Key, Stage.Rotation * walls[0].Rotation),
            Rim = Vector3.Transform(LockerRoom.Light.Rim, Stage.Rotation * walls[0].Rotation),
        };
        // One wall model serves for all three places, each carried from the stage's own
        // coordinates into the world.
        Make(_ => LockerRoom.Room(colors), wall => Array.ForEach(walls, place => AddProp(wall, Stage.Carry(place), RoomRadius)));
        Make(_ => LockerRoom.Belongings(id, name, colors), things => AddProp(things, Stage.Carry(walls[0]), RoomRadius));
        var costume = TeamWear.Of(Studio.Of(Host), default, Cast.Team, Outfit.Batsman).Dress.Costume;
        // Helmet, gloves and pads come from one kit, which is made when the first of them is asked
        // for.
        var kit = new Lazy<LooseKit>(() => Studio.Of(Host).Things.Kit(costume));
        Make(_ => kit.Value.Helmet, helmet => AddProp(helmet, Stage.Carry(new Place(4.6f, 4.4f, -23.6f, 30)), RoomRadius));
        Make(_ => kit.Value.Gloves, gloves => AddProp(gloves, Stage.Carry(new Place(-4.6f, 4.4f, -22.6f, -12)), RoomRadius));
        Make(_ => kit.Value.Pads, pads => AddProp(pads, Stage.Carry(new Place(4.4f, 0, -19.5f, 8)), RoomRadius));
    }

    public void BringBike()
    {
        var rider = ActorOf(CeremonyCast.First).Object;
        Make(_ => Motorbike.Make(), made => bike = (AddProp(made, rider.Place, Podium.Radius), rider));
    }

    protected override void OnStart() => Runner.Troupe.Cleared += Clear;

    protected override void OnFrame()
    {
        if (!isGettingReady || BodyLoader.Of(Host).IsBusy)
            return;
        isGettingReady = false;
        Time.LetGo(this);
        Require<ICurtain>().Open();
    }

    protected override void OnLateStep()
    {
        // The bike has no movement of its own and takes the rider's place anew in each late step.
        if (bike is var (prop, rider))
            prop.Place = rider.Place.Matrix;
        if (fireworks is not var (show, start))
            return;
        // Show adds every spark again from the time alone, so those of the last frame must go
        // first or they would pile up.
        Host.View.Particles.Clear();
        float time = Runner.Age - start;
        show.Show(Host.View.Particles, time);
        // Catches up on all bursts since the last frame. At time 0.1, rockets 0, 1 and 2 have
        // burst at 0, 0.04 and 0.08, and the loop stops at number 3, which is due at 0.12.
        for (; Fireworks.BurstOf(shellsBurst) <= time; shellsBurst++)
            Require<SoundManager>().Bang(show.PlaceOf(shellsBurst));
    }

    Actor ActorOf(string role) => Runner.Troupe.OnStage[role].Actor;

    void Make(Func<Studio, BodyModel?> make, Action<BodyModel> use) => BodyLoader.Of(Host).Make(make, make, use);

    Prop AddProp(BodyModel model, Place place, float radius)
    {
        var prop = new Prop(model) { Place = place.Matrix, Radius = radius };
        props.Add(prop);
        Host.View.Props.Add(prop);
        return prop;
    }

    void Clear()
    {
        // Cast tells whether a ceremony is standing. Without one, the particles and the light of
        // other scenes are left alone.
        if (Cast == null)
            return;
        // This must come before props is emptied, since that list decides what is removed.
        Host.View.Props.RemoveAll(props.Contains);
        Host.View.Particles.Clear();
        props.Clear();
        capping?.Cancel();
        fireworks = null;
        bike = null;
        Cast = null;
        Cup = null;
        GroundLoader.Of(Host).Indoors = null;
    }
}
