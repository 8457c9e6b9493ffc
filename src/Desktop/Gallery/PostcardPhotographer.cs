/*
 * Renders the cards of PostcardList as JPEG files, and the crowd's picture as a WebP file, on one
 * shared Stage. TakeAll picks the cards and sets the ground for a group of them, then Take fills
 * the stage's view for one card and photographs it. Pose dresses the card's models, holds their
 * motions at the planned moment and writes the matrices that the figures are drawn with. The view
 * is reused, so whatever one card puts into it stays for the next unless Take clears it or sets it
 * again.
 */
using System.Numerics;
using Zorvanta.Desktop.Drawing;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Desktop.Gallery;

/// <summary>Takes the pictures that the menus show, so that they can be renewed when people and grounds change.</summary>
sealed class PostcardPhotographer(Stage stage, Renderer renderer)
{
    public static readonly Vector3 Plinth = new(60, 0, 40);

    // Everybody in the stands is drawn from this picture.
    const string CrowdPicture = "spectators.webp";

    // Every cup looks equally large in its picture.
    const float CupHeight = 5.2f;

    // The height of somebody's eyes, and the seconds in which a head turns to them.
    static readonly Vector3 EyeLevel = new(0, 16, 0);
    const float HeadTurnSeconds = 0.6f;

    readonly ThingMaker things = new(stage.Bodies);

    /// <param name="only">Only pictures whose names begin like one of these are taken. If it is empty, all are.</param>
    public void TakeAll(string folder, string[] only)
    {
        if (only.Length == 0 || only.Any(CrowdPicture.StartsWith))
            Snapshot.Save(new CrowdPhotographer(stage, renderer).Take(), Path.Combine(folder, CrowdPicture));
        var wanted = PostcardList.All.Where(card => only.Length == 0 || only.Any(card.Angle.Name.StartsWith));
        // Cards that share ground and pitch are taken together, so that SetGround runs once for
        // such a group. The files are therefore not always written in the order of the list.
        foreach (var place in wanted.GroupBy(static card => (card.Ground, card.Pitch)))
        {
            stage.SetGround(place.Key.Ground, place.Key.Pitch);
            foreach (var card in place)
                Snapshot.Save(Take(card), Path.Combine(folder, $"{card.Angle.Name}.jpg"));
        }
    }

    PictureData Take(PostcardPlan card)
    {
        var view = stage.View;
        view.Figures.Clear();
        view.Props.Clear();
        // The crowd wears the shirt of the first model's team. Without models, or with a
        // commentator first, it gets the colour of a new Crowd, or else the last card's colour
        // would stay.
        view.Crowd.Home =
            card.Models is [var first, ..] && !IsCommentator(first) ? stage.Wardrobe.Costume(first.Team).ShirtOnScreen : new Crowd().Home;
        // This comes before the portrait light, which is worked out from view.Light. It also
        // replaces the light of the card before, so that two portraits in a row don't build on
        // each other.
        stage.SetHour(card.Ground, card.Hour);
        if (card.SunAngle is { } angle)
            view.Light = PortraitLight.Of(view.Light, angle);
        if (card.HasMatch)
            new MatchDemo(stage, "IND", "WI").Show(card.Angle.Moment);
        else
            MatchDemo.BuildWickets(view, things);
        // Pose is an iterator: its work is done only while AddRange walks through it, and that is
        // also when trophies in people's hands join view.Props.
        view.Figures.AddRange(Pose(card.Models));
        // A cup 2.6 high is scaled by 5.2 / 2.6 = 2. Scaling comes before the move, or the
        // plinth's position would be scaled too.
        if (things.Trophy(card.Trophy) is { } cup)
            view.Props.Add(new Prop(cup) { Place = Matrix4x4.CreateScale(CupHeight / cup.Height) * Matrix4x4.CreateTranslation(Plinth) });
        card.Angle.Aim(view.Camera);
        renderer.Quality = card.Quality;
        return Snapshot.Of(view, renderer, card.Width, card.Height);
    }

    IEnumerable<Figure> Pose(PostcardPlan.Model[] models)
    {
        // The array is needed because the cast is walked through several times, and a lazy query
        // would dress new figures on every walk.
        var cast = models
            .Select(model => (Model: model, Figure: Dress(model)))
            .Select(one => (one.Model, one.Figure, World: WorldOf(one.Model.Place, one.Figure.Body)))
            .ToArray();
        var players = Array.ConvertAll(cast, one => new MotionPlayer(stage.Motions)
        {
            Girth = one.Figure.Body.Girth,
            Mirrored = one.Model.IsLeftHanded,
        });
        foreach (var (i, (model, _, world)) in cast.Index())
        {
            players[i].Play(model.Clip, start: model.Time);
            // Leads from the world into this model's own space. With both unscaled and unturned,
            // somebody at (63, 0, 40) is at (3, 0, 0) for a model at (60, 0, 40).
            Matrix4x4.Invert(world, out var toBody);
            players[i].Partners =
            [
                .. players
                    .Zip(cast)
                    .Where(one => one.First != players[i])
                    .Select(one => new TouchPartner(one.First, one.Second.World * toBody)),
            ];
            if (!model.WatchesFirst)
                continue;
            // The eye level is taken through the first model's matrix, so it grows with his body's
            // scale, and then into the space of the one who looks.
            players[i].LookAt(Vector3.Transform(EyeLevel, cast[0].World * toBody));
            players[i].Speed = 0; // he turns his head, and nothing else
            players[i].Step(HeadTurnSeconds);
        }
        foreach (var (player, (model, figure, world)) in players.Zip(cast))
        {
            player.Pose.ToPalette(world, figure.Palette);
            // The hands are asked for after ToPalette, which has put this figure's bones in their
            // places. A held cup keeps its own size, unlike the one on the plinth.
            var hands = (figure.Joint(Bone.LeftHand) + figure.Joint(Bone.RightHand)) / 2;
            if (things.Trophy(model.Holds) is { } cup)
                stage.View.Props.Add(new Prop(cup) { Place = Matrix4x4.CreateTranslation(hands - Vector3.UnitY * 0.4f) });
            yield return figure;
        }
    }

    /// <summary>
    /// What a model holds also decides his clothes: "bat" makes him a batsman, anything else a
    /// fielder. A commentator's number and headgear are ignored.
    /// </summary>
    Figure Dress(PostcardPlan.Model model)
    {
        bool bats = model.Holds == "bat";
        var body = IsCommentator(model)
            ? stage.Wardrobe.Commentator(model.Team)
            : stage.Wardrobe.Player(model.Team, model.Player, bats ? Outfit.Batsman : Outfit.Fielder, model.Headgear);
        return new Figure(body) { Held = bats ? things.Bat() : null };
    }

    static bool IsCommentator(PostcardPlan.Model model) => model.Team.StartsWith("comm_", StringComparison.Ordinal);

    /// <summary>
    /// The leftmost matrix works first: the body is scaled and turned about its own origin, and
    /// only then moved to its place.
    /// </summary>
    static Matrix4x4 WorldOf(GroundPlace place, BodyModel body) =>
        Matrix4x4.CreateScale(body.Scale) * Matrix4x4.CreateFromQuaternion(place.Turn) * Matrix4x4.CreateTranslation(place.Point);
}
