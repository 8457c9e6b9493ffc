using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// The striker while the bowler runs in, for whoever doesn't bat: large, alone, his face half turned to us, and the stands or the pavilion behind
/// him. So the eye is as high as his belt or his chest: a lower one would see him against the empty sky.
/// </summary>
/// <param name="Side">
/// Degrees from the pitch to the side where his chest is. From nearer to the pitch one sees half a screen with the score behind him, and from
/// farther away the tower with the clock grows out of his helmet.
/// </param>
/// <param name="Eye">How high the camera is.</param>
/// <param name="Foot">How high at him the picture begins. The score lies over its foot, and would cut him at the elbow if that were higher.</param>
/// <param name="ToBat">The picture's middle, as a share of the way from him to the tip of his bat.</param>
sealed record WaitingView(float Side, float Eye, float Foot, float ToBat)
{
    const float Away = 60;

    // What a raised bat has above it.
    const float OverBat = 2.4f;

    // His bat keeps out of the map in the upper right corner: from the picture's middle, as a share of the height.
    const float LeftOfMap = 0.52f;

    // In his guard his chest faces the off side by more than this. When he looks for a gap it faces the bowler, and sways a little to either side.
    const float SideOn = 0.4f;

    /// <summary>How far behind a striker nothing stands any more that belongs to his wicket: one would see no more than its top.</summary>
    public const float BehindWicket = 35;

    // One after the other, no two alike.
    static readonly WaitingView[] views =
    [
        new(Side: 42, Eye: 8, Foot: 6, ToBat: 0.3f),
        new(Side: 44.5f, Eye: 5.5f, Foot: 4.4f, ToBat: 0.5f),
        new(Side: 43, Eye: 9, Foot: 5, ToBat: 0.1f),
        new(Side: 45, Eye: 9, Foot: 6.2f, ToBat: 0.3f),
        new(Side: 42.5f, Eye: 6, Foot: 4.4f, ToBat: 0.1f),
    ];

    /// <param name="turn">How many balls there were before.</param>
    public static WaitingView In(int turn) => views[turn % views.Length];

    /// <summary>What is nearer has no part in the picture.</summary>
    public static float NearestThing(Framing picture) => Vector3.Distance(picture.From, picture.Target) + BehindWicket;

    public Framing Of(Batsman man)
    {
        var actor = man.Object.Require<Actor>();
        bool facesOffSide = Vector3.Dot(actor.Facing(Bone.Chest), StrokeView.WayFrom(man, 90)) > SideOn;
        var way = StrokeView.WayFrom(man, facesOffSide ? Side : -Side);
        var place = actor.Joint(Bone.Pelvis) with { Y = 0 };
        var tip = man.Body.BatTip - place;
        float nearer = Away / (Away - Vector3.Dot(tip, way));
        float top = Eye + (tip.Y - Eye) * nearer + OverBat;
        var right = Sight.RightOf(way);
        float bat = Vector3.Dot(tip, right) * nearer;
        float middle = MathF.Max(ToBat * bat, bat - LeftOfMap * (top - Foot));
        return new(place + Away * way + Eye * Vector3.UnitY, place + middle * right + (Foot + top) / 2 * Vector3.UnitY, top - Foot);
    }
}
