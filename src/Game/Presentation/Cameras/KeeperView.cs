using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A right-handed striker while the bowler runs in, for whoever only watches: from before him, with his wicket at his side and the keeper who
/// crouches behind it. Both look at the bowler.
/// </summary>
/// <param name="Side">Degrees from the pitch to the off side: there the score board stands between the two.</param>
/// <param name="Away">Far enough for the keeper to be large as well, wherever he stands.</param>
/// <param name="Eye">How high the camera is.</param>
/// <param name="Foot">How high at the striker the picture begins. The score lies over its foot.</param>
/// <param name="Top">Up to where it sees.</param>
/// <param name="ToKeeper">How far its middle is from the striker.</param>
sealed record KeeperView(float Side, float Away, float Eye, float Foot, float Top, float ToKeeper)
{
    // What is nearer than this part of the way has no part in it.
    const float Clear = 0.8f;

    // One after the other. They are an odd number: every other ball is awaited in another scene.
    static readonly KeeperView[] views =
    [
        new(Side: 10, Away: 300, Eye: 7, Foot: -2.7f, Top: 21, ToKeeper: 11.5f),
        new(Side: 12, Away: 170, Eye: 3, Foot: -2.7f, Top: 20.5f, ToKeeper: 11.3f),
        new(Side: 11, Away: 220, Eye: 12, Foot: -3, Top: 20.5f, ToKeeper: 10.5f),
    ];

    /// <param name="turn">How many balls there were before.</param>
    public static KeeperView In(int turn) => views[turn % views.Length];

    public static float NearestThing(Framing picture) => Clear * Vector3.Distance(picture.From, picture.Target);

    public Framing Of(Batsman man)
    {
        var way = StrokeView.WayFrom(man, Side);
        var place = man.Object.Require<Actor>().Joint(Bone.Pelvis) with { Y = 0 };
        var middle = place - ToKeeper * Sight.RightOf(way);
        return new(middle + Away * way + Eye * Vector3.UnitY, middle + (Foot + Top) / 2 * Vector3.UnitY, Top - Foot);
    }
}
