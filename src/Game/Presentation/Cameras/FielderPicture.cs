using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>The man whose ball it is: he goes for it, has it, and throws it.</summary>
sealed class FielderPicture(FielderCameraController camera, ChasedPlay play, Surroundings around)
{
    // In so many seconds he who has the ball looks where he will throw it.
    const float Gathering = 0.5f;

    // Who has caught it turns to throw it. From so many degrees beside his face one would see his back.
    const float Turning = 0.25f;
    const float AtHisBack = 110;

    // The picture looks so many seconds ahead.
    const float Soon = 0.2f;

    readonly BallView withBall = new(camera);
    readonly CatchView caught = new(camera);

    /// <summary>He is below a high ball, and takes it.</summary>
    public void FilmCatch(bool isNew, float seconds)
    {
        var ball = play.BallIn(0);
        var man = play.Fielder.Ahead(0, play.Side!)!.Value.Place;
        int who = around.Of(play.Fielder.Body!);
        var facing = around.FacingOf(who);
        bool hasTurned = play.Held > Turning && MathF.Abs(Turn.Between(facing, camera.Position - man)) > AtHisBack;
        if (isNew || hasTurned)
            caught.Begin(man, facing, ball, play.Ball.OriginPosition);
        caught.Follow(man, ball, seconds);
        camera.Leads = (around.FigureOf(who), null);
        (camera.Outside, camera.IsPortrait) = (0, true);
        camera.NearestPerson = camera.NearestThing = CatchView.Clear;
    }

    /// <summary>Whoever plays wants to see the ball: it lies between us and the man whom it concerns.</summary>
    /// <param name="man">Where he is.</param>
    /// <param name="isReturn">He waits for it at a wicket.</param>
    /// <param name="isNew">It is another picture now.</param>
    /// <param name="seconds">Since the last one.</param>
    public void FilmWithBall(Vector3 man, bool isReturn, bool isNew, float seconds)
    {
        var ball = play.BallIn(0);
        if (play.IsAtRope)
            ball = Boundary.Within(ball, margin: 0);
        if (isNew)
            withBall.Begin(man, WayToSee(man), BehindHim(man, isReturn), play.IsRunOffered);
        if (play.Ball.IsHolded && !isReturn && !play.IsAtRope)
            withBall.Turn(man, around.FacingOf(around.At(man)), play.Fielder.Ahead(Gathering, play.Side!)!.Value.Facing, seconds);
        else if (isReturn || !play.IsThrown)
            withBall.Follow(man, ball, seconds);
        else
            withBall.LookAfter(man, seconds);
        camera.Leads = (around.FigureAt(man), null);
        camera.Outside = 0;
        camera.ShowsOnlyLeads = withBall.IsHisAlone;
        camera.NearestPerson = camera.NearestThing = Vector3.Distance(camera.Position, man) * BallView.Clear;
    }

    // Towards the ball. When it is at his feet already, who doesn't bat looks into his face.
    Vector3 WayToSee(Vector3 man)
    {
        var toBall = (play.BallIn(Soon) - man) with { Y = 0 };
        return play.IsPlayers || toBall.Length() > BallView.Grasp ? toBall : around.FacingOf(around.At(man)) with { Y = 0 };
    }

    // He shall have the pitch behind him, and run towards the ball, not off from it.
    Vector3 BehindHim(Vector3 man, bool isReturn)
    {
        const float forPitch = 0.4f;
        var behind = Vector3.Normalize(man) * forPitch;
        return isReturn ? behind : behind - Vector3.Normalize(play.Fielder.Ahead(0, play.Side!)!.Value.Facing);
    }
}
