using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>The three stumps and two bails of a wicket. They break according to where and how hard the ball has hit them.</summary>
sealed class WicketPieces : Component
{
    const float StumpLength = 7.11f;
    const float BailLength = 1.1f;
    const float Gap = 0.95f;

    // How far the outer stumps lean aside for every 1 that they lean in the ball's direction.
    const float Spread = 0.8f;

    // In degrees a second.
    const float TumbleSpeed = 620;

    /// <summary>
    /// The speed of a hit stump along the ball's way and upwards, the same for the bails, and how many degrees those stumps lean that stay
    /// in the ground.
    /// </summary>
    readonly record struct Blow(float Uproots, float Lifts, float BailsAlong, float BailsUp, float Leans);

    static readonly Dictionary<StumpHitType, Blow> blows = new()
    {
        [StumpHitType.FastBall] = new(Uproots: 60, Lifts: 34, BailsAlong: 42, BailsUp: 38, Leans: 28),
        [StumpHitType.SlowBall] = new(Uproots: 42, Lifts: 30, BailsAlong: 26, BailsUp: 27, Leans: 28),
        [StumpHitType.CloseHit] = new(Uproots: 0, Lifts: 0, BailsAlong: 17, BailsUp: 23, Leans: 10),
        [StumpHitType.ThrowHit] = new(Uproots: 30, Lifts: 19, BailsAlong: 34, BailsUp: 33, Leans: 13),
    };

    readonly List<WicketPiece> stumps = [];
    readonly List<WicketPiece> bails = [];
    Vector3 ballDirection = Vector3.UnitZ;
    float touchedAt;

    public IEnumerable<WicketPiece> Bails => bails;

    public static void AddTo(SceneObject wicket)
    {
        wicket.Add<WicketPieces>();
        for (int i = -1; i <= 1; i++)
            Add($"stump {i + 2}", new(i * Gap, StumpLength / 2, 0), StumpLength, isBail: false);
        for (int i = 0; i <= 1; i++)
            Add($"bail {i + 1}", new((i - 0.5f) * Gap, StumpLength + 0.08f, 0), BailLength, isBail: true);

        void Add(string name, Vector3 place, float length, bool isBail)
        {
            var piece = wicket.AddChild(name);
            piece.LocalPosition = place;
            piece.Add<WicketPiece>(made => (made.Length, made.IsBail) = (length, isBail));
        }
    }

    public void Stand()
    {
        foreach (var stump in stumps)
            stump.Stand();
        foreach (var bail in bails)
            bail.Stand();
    }

    public void Touched(Vector3 point, Vector3 velocity)
    {
        touchedAt = point.X - Object.Position.X;
        var along = velocity with { Y = 0 };
        if (along.LengthSquared() > 0.1f)
            ballDirection = Vector3.Normalize(along);
    }

    public void Break(StumpHitType kind)
    {
        var blow = blows[kind];
        var tumbleAxis = Vector3.Cross(Vector3.UnitY, ballDirection); // What turns about it falls in the ball's direction.

        // the nearest stump is hit even if the ball has only touched its edge
        int nearest = Math.Clamp((int)MathF.Round(touchedAt / Gap) + 1, 0, stumps.Count - 1);
        for (int i = 0; i < stumps.Count; i++)
        {
            float beside = (i - 1) * Gap - touchedAt;
            bool isHit = i == nearest || MathF.Abs(beside) <= Gap * 0.6f;
            if (isHit && blow.Uproots > 0)
            {
                stumps[i].FlyOff(ballDirection * blow.Uproots + new Vector3(beside * 10, blow.Lifts, 0), tumbleAxis * TumbleSpeed);
                continue;
            }
            // the stumps lean apart, each in its own direction
            var aside = Vector3.UnitX * ((i - 1) * Spread);
            stumps[i]
                .Lean(
                    Vector3.Normalize(Vector3.Cross(Vector3.UnitY, ballDirection + aside)),
                    blow.Leans * (isHit ? 1.2f : 0.5f + 0.25f * i)
                );
        }
        for (int i = 0; i < bails.Count; i++)
        {
            float side = i == 0 ? -1 : 1;
            bails[i]
                .FlyOff(
                    ballDirection * blow.BailsAlong * (1 - 0.25f * i) + new Vector3(side * 16, blow.BailsUp + 9 * i, 0),
                    new Vector3(500, side * 340, 260 * side)
                );
        }
    }

    protected override void OnCreate()
    {
        foreach (var piece in Object.Children.Select(static child => child.Get<WicketPiece>()).OfType<WicketPiece>())
            (piece.IsBail ? bails : stumps).Add(piece);
        if (!Host.HasWindow)
            return;
        var dresser = BodyLoader.Of(Host);
        dresser.Make(stumps, static studio => studio.Things.Stump(), made => Show(stumps, made));
        dresser.Make(bails, static studio => studio.Things.Bail(), made => Show(bails, made));
    }

    void Show(List<WicketPiece> pieces, BodyModel made)
    {
        foreach (var piece in pieces)
        {
            piece.Prop = new Prop(made) { Visible = piece.Object.IsAwake };
            Host.View.Props.Add(piece.Prop);
        }
    }
}
