using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// A delivery for who only watches, and needn't judge the ball: the bowler runs towards him and bowls, and when the ball is here he sees the
/// striker, from the grass before people, flags and sky.
/// </summary>
sealed class DeliveryShow(Bowler bowler, BattingController batting, Ball ball)
{
    // Beside the pitch, on the bowler's side of it, and low: he towers before the trees. He has the wicket beside him.
    static readonly Vector3 beforeBowler = new(14, 5, 60);
    const float BesideWicket = 5;

    // How much fits into the picture's height, and how far he is above its foot, where the score lies. It opens for the arm that he raises
    // between these seconds before the release, and closes again after it.
    const float Running = 22.5f;
    const float Bowling = 29;
    const float AboveFoot = 3.6f;
    const float Opens = 0.7f;
    const float IsOpen = 0.25f;
    const float Closes = 0.1f;
    const float IsClosed = 0.35f;

    // From where the striker shows his chest. The keeper is beside him, who stands far behind his wicket or, at a spinner's ball, right at it;
    // a left-hander has the scoreboard there.
    static readonly Framing atBat = new(new(-24, 5, -50), new(-4, 8.7f, Creases.Popping), 22.5f);
    static readonly Framing fromAside = new(new(-56, 5, -50), new(-2, 8.7f, Creases.Popping), 22.5f);

    // So far the ball has come when that shows it.
    const float Here = 15;

    public static DeliveryShow? Of(SceneDirector scenes) =>
        scenes.Find<Bowler>() is { } bowler && scenes.Find<BattingController>() is { } batting && scenes.Find<Ball>() is { } ball
            ? new(bowler, batting, ball)
            : null;

    /// <summary>It has cut to the striker.</summary>
    public bool IsAtBat { get; private set; }

    /// <summary>Whom nobody shall stand behind: he would seem to have more than two arms.</summary>
    public Figure? Hero => (IsAtBat ? batting.GetStriker().Object : bowler.Object).Require<Actor>().Figure;

    public Framing Follow()
    {
        IsAtBat |= bowler.SecondsToRelease <= 0 && ball.Position.Z > Here;
        if (IsAtBat)
            return batting.GetStriker().IsLeftHand ? fromAside.Mirrored
                : bowler.IsSpinBowler ? fromAside
                : atBat;
        float since = -bowler.SecondsToRelease;
        float raised = Ease.Cross(Ease.Part(since, -Opens, Opens - IsOpen)) * (1 - Ease.Cross(Ease.Part(since, Closes, IsClosed - Closes)));
        float height = float.Lerp(Running, Bowling, raised);
        var place = bowler.Object.Position;
        return bowler.Side == BowlingSide.Right ? Before(place with { X = -place.X }, height).Mirrored : Before(place, height);
    }

    static Framing Before(Vector3 place, float height) =>
        new(beforeBowler, place + new Vector3(BesideWicket, height / 2 - AboveFoot, 0), height);
}
