using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>
/// The ball that meets somebody's bat in a scene, where time nearly stands still: it comes on a streak of light, lies on the blade while the sparks
/// fly, and leaves it.
/// </summary>
sealed class StruckBall(Actor man)
{
    /// <summary>So begin the names of the motions to which a ball comes.</summary>
    public const string Hits = "hits_";

    // Seconds of the stroke that it lies on the blade, and until the last spark has burnt out.
    const float Lying = 0.03f;
    const float Burning = 0.075f;
    const float Size = 1.5f;

    // Units a second off the blade, and units of its way to it that glow.
    const float Speed = 500;
    const float Upwards = 0.3f;
    const float Way = 60;
    const int Steps = 12;

    // What is nearer to the eye than this part of the ball's distance is cut off.
    const float Nearest = 0.55f;

    readonly BrightWay way = new();
    Vector3 spot;
    Vector3 off;
    bool isShown;

    View View => man.Host.View;

    /// <summary>Where it is; null while no ball comes to him.</summary>
    /// <param name="bowler">From whom it comes.</param>
    public Vector3? Fly(Vector3? bowler)
    {
        Hide();
        if (man.IsUnseen || !man.Motion.Current.StartsWith(Hits, StringComparison.Ordinal))
            return null;
        float age = man.Motion.Time - Motions.Of(man.Host)[man.Motion.Current].Event("contact")!.Time;
        if (age < Lying)
            FollowBlade();
        var coming = Vector3.Normalize((bowler ?? spot + man.Object.Place.Forward) - spot);
        var ball = spot + off * (Speed * MathF.Max(age - Lying, 0)) + coming * (Speed * MathF.Max(-age, 0));
        Show(age < Lying ? ball + coming * Way : spot, ball);
        Sparks.Throw(View.Particles, spot, off, age / Burning, Size);
        return ball;
    }

    public void Hide()
    {
        if (!isShown)
            return;
        isShown = false;
        View.Trails.RemoveAll(way.Trails.Contains);
        View.Particles.Clear();
    }

    void FollowBlade()
    {
        var turn = man.Object.Rotation * man.Motion.Pose.Joint(Bone.Prop).Turn;
        var face = Vector3.Transform(Vector3.UnitZ, turn);
        spot = man.Joint(Bone.Prop) + Vector3.Transform(BatsmanBody.BatMiddle, turn) + face * Grasp.Radius;
        off = Vector3.Normalize(face + Upwards * Vector3.UnitY);
    }

    void Show(Vector3 from, Vector3 ball)
    {
        isShown = true;
        View.Trails.AddRange(way.Trails);
        way.Points.Clear();
        float away = Vector3.Distance(View.Camera.Position, ball);
        way.Points.AddRange(
            Enumerable
                .Range(0, Steps + 1)
                .Select(step => Vector3.Lerp(from, ball, step / (float)Steps))
                .Where(place => Vector3.Distance(View.Camera.Position, place) >= Nearest * away)
        );
        way.Show(Grasp.Radius, 1);
    }
}
