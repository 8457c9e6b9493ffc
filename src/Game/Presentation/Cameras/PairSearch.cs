using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Finds out with whom, and from where, a man is best seen: best with a batsman, both with their faces, and nobody in the way.</summary>
sealed class PairSearch(Surroundings around)
{
    static readonly float[] gaps = [16, 20, 25, 31, 38];

    // What comes first is surer, and counts for more.
    static readonly float[] moments = [0.05f, 0.3f, 0.7f, 1.2f];
    static readonly float[] shares = [2, 1.5f, 1, 0.6f];

    // How much each of them is worth.
    const float ForSize = 180;
    const float ForSmall = 200;
    const float ForBoards = 100;
    const float ForSteep = 20000;
    const float Steep = 0.027f;
    const float ForBall = 130;
    const float ForBallFirst = 220;
    const float ForFace = 120;
    const float ForFaceFirst = 200;
    const float ForPartner = 100;
    const float ForNearPartner = 120;
    const float ForLoss = 500;
    const float ForOpponent = 140;
    const float ForLookRoom = 40;
    const float ForWicket = 20;
    const float ForFence = 70;

    // Who takes less of the picture's height is too small.
    const float Small = 0.36f;
    const float Tall = 19;

    // Degrees from his look at which a face begins to turn away, and from there until one sees his back.
    const float Turned = 35;
    const float ToBack = 75;

    // Seen from across the pitch three stumps look like one, and before somebody or the ball like a fence.
    const float SideOn = 0.2f;
    const float Fence = 6;

    // Two who stand less far apart melt into one shape.
    const float Merging = 10;

    readonly Composition[] coming = new Composition[moments.Length];

    /// <summary>The best view of a man and another, or none.</summary>
    /// <param name="ahead">What will be seen in so many seconds.</param>
    /// <param name="kept">It stays, unless another one is much better.</param>
    /// <param name="least">What it has to be worth.</param>
    public PairView? Find(Func<float, Composition> ahead, PairView? kept, float least)
    {
        const float muchBetter = 200;
        for (int i = 0; i < moments.Length; i++)
            coming[i] = ahead(moments[i]);
        int man = around.At(coming[0].Man);
        PairView? best = kept;
        float most = kept is { } old && old.Partner != man ? MathF.Max(Worth(old, man) + muchBetter, least) : least;
        for (int other = 0; other < around.Players; other++)
            foreach (float gap in gaps)
                for (int side = 0; side < 4 && around.IsBatsman(other) != around.IsBatsman(man); side++)
                {
                    var view = new PairView(other, IsNearer: side % 2 == 0, side < 2 ? gap : -gap);
                    float worth = Worth(view, man);
                    if (worth > most)
                        (best, most) = (view, worth);
                }
        return most > least ? best : null;
    }

    /// <summary>The other man has left the picture, or merges with the first, or the camera looks down on them.</summary>
    public bool IsPoor(PairView view, Composition seen)
    {
        var partner = around.PlaceOf(view.Partner, 0);
        var picture = view.Of(seen.Man, partner, seen.Other);
        return !IsBeside(picture, seen.Man, partner) || picture.From.Y > Steep * Vector3.Distance(picture.From, seen.Man);
    }

    float Worth(PairView view, int man)
    {
        float worth = 0;
        for (int i = 0; i < moments.Length; i++)
            worth += shares[i] * Worth(view, man, coming[i], moments[i]);
        return worth;
    }

    float Worth(PairView view, int man, Composition seen, float ahead)
    {
        var partner = around.PlaceOf(view.Partner, ahead);
        var picture = view.Of(seen.Man, partner, seen.Other);
        float away = Vector3.Distance(picture.From, seen.Man);
        float farther = Vector3.Distance(picture.From, partner) / away;
        bool isWithPartner = IsBeside(picture, seen.Man, partner);
        var inwards = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, seen.Man - picture.From)) * MathF.Sign(view.Gap);
        return WorthOf(picture, seen, partner, away, Tall / (picture.Height * (isWithPartner ? MathF.Max(farther, 1) : 1)))
            + WorthOf(seen, picture, inwards)
            + (isWithPartner ? WorthOf(view.Partner, partner, seen, picture, -inwards, isNearer: farther < 1) : -ForLoss);
    }

    // Of the place, and of how large they are.
    static float WorthOf(Framing picture, Composition seen, Vector3 partner, float away, float size)
    {
        float worth = ForSize * size - (size < Small ? ForSmall : 0);
        worth -= ForSteep * MathF.Max(picture.From.Y / away - Steep, 0) + (IsOverBoards(picture) ? ForBoards : 0);
        var way = picture.Target - picture.From;
        bool isSideOn = MathF.Abs(way.Z) < SideOn * way.Length();
        foreach (var end in (ReadOnlySpan<StumpLocation>)[StumpLocation.Upper, StumpLocation.Lower])
        {
            var wicket = ChasedPlay.WicketAt(end);
            if (Composition.Shows(picture, wicket) && isSideOn)
                worth -= ForWicket;
            if (IsBefore(wicket, seen.Man) || IsBefore(wicket, partner) || IsBefore(wicket, seen.Other))
                worth -= ForFence;
        }
        return worth;

        bool IsBefore(Vector3 wicket, Vector3 other) =>
            Vector3.Distance(picture.From, wicket) < Vector3.Distance(picture.From, other) - 1
            && Apart(picture.From, wicket, other) * away < Fence;
    }

    // Of the first man, with the ball.
    static float WorthOf(Composition seen, Framing picture, Vector3 inwards)
    {
        float worth =
            !Composition.Shows(picture, seen.Other) ? 0
            : seen.IsBallFirst ? ForBallFirst
            : ForBall;
        return seen.Facing is { } facing
            ? worth
                - ForLookRoom * Outwards(facing, inwards)
                - (seen.IsFaceFirst ? ForFaceFirst : ForFace) * TurnedAway(facing, picture.From - seen.Man)
            : worth;
    }

    float WorthOf(int partner, Vector3 place, Composition seen, Framing picture, Vector3 inwards, bool isNearer)
    {
        var facing = around.FacingOf(partner);
        bool isWelcome = seen.Company is { } company && Vector3.DistanceSquared(company, place) < Merging * Merging;
        return (around.IsBatsman(partner) || isWelcome ? ForOpponent : 0)
            - ForLookRoom * Outwards(facing, inwards)
            - (isNearer ? ForNearPartner : ForPartner) * TurnedAway(facing, picture.From - place);
    }

    // He is wholly in the picture, and clear of the other.
    static bool IsBeside(Framing picture, Vector3 man, Vector3 partner) =>
        Composition.Shows(picture, partner)
        && !Composition.Cuts(picture, partner)
        && Composition.Shows(picture, partner + Vector3.UnitY * Tall)
        && Apart(picture.From, man, partner) * Vector3.Distance(picture.From, man) > Merging;

    // Below the grass, at the foot of the picture, one would see what lies behind the boards.
    static bool IsOverBoards(Framing picture)
    {
        var down = picture.Target - Vector3.UnitY * picture.Height / 2 - picture.From;
        return down.Y < 0 && Boundary.IsOut(picture.From + down * (picture.From.Y / -down.Y), margin: -20);
    }

    // As the eye sees them, for each unit of distance.
    static float Apart(Vector3 eye, Vector3 one, Vector3 other) => float.DegreesToRadians(MathF.Abs(Turn.Between(one - eye, other - eye)));

    // From 0, he looks into the picture, to 1, out of it.
    static float Outwards(Vector3 facing, Vector3 inwards) =>
        MathF.Max(-Vector3.Dot(facing, inwards) / MathF.Max((facing with { Y = 0 }).Length(), 0.01f), 0);

    // From 0, one sees his face, to 1, his back.
    static float TurnedAway(Vector3 facing, Vector3 toCamera) =>
        Math.Clamp((MathF.Abs(Turn.Between(facing, toCamera)) - Turned) / ToBack, 0, 1);
}
