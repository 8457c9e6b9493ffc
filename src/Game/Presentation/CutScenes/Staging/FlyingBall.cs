/*
 * Shows the ball of a take as a prop with a tail. Throw sets up the ways of the ball, Show then
 * places it for a given time, and Leave takes it away. A null prop means that there is no ball,
 * and then Show and Leave do nothing. The troupe is told where the ball is.
 */
using System.Numerics;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>The ball that a scene has in the air: it flies straight from key to key, or from hand to hand.</summary>
sealed class FlyingBall(View view, SceneActors troupe)
{
    // Larger than life, as the ball of play is: one has to find it at once.
    const float Size = 1.3f;
    const float Radius = 0.36f * Size;

    // How much of its way it is drawn out over.
    const float TailLength = 7;
    const int TailSteps = 8;

    readonly Trail tail = new() { Color = new(255, 255, 255, 150), Width = 1.5f * Radius };
    /// <summary>
    /// Where the hand was when a throw was first shown. The hand moves on afterwards, and the start
    /// of the flight must not move with it.
    /// </summary>
    readonly Dictionary<BallKey, Vector3> thrownFrom = [];
    BallKey[][] ways = [];
    Prop? prop;

    public void Throw(Take take, BodyModel ball)
    {
        // Removes the last take's prop and tail and forgets its throws, even if this take has no
        // ball.
        Leave();
        if (take.Balls.Count == 0)
            return;
        ways = [.. take.Balls.Select(way => Array.ConvertAll(way.Keys, key => key with { Place = take.Stage.Carry(key.Place) }))];
        prop = new(ball) { IsAlwaysSeen = true };
        view.Props.Add(prop);
        view.Trails.Add(tail);
    }

    public void Show(float time)
    {
        if (prop == null)
            return;
        var way = WayAt(time);
        prop.Visible = tail.Visible = way != null;
        if (way == null)
            return;
        var last = way[LastKey(way, time)];
        // This must come before PlaceAt, which reads the stored place. TryAdd keeps the first one.
        if (last.IsThrown)
            thrownFrom.TryAdd(last, PlaceOf(last));
        if (last.Catcher is { } holder)
            troupe.OnStage[holder.Role].Actor.Motion.BallHand = last.IsThrown ? null : holder.Hand;
        var place = PlaceAt(way, time);
        var turn = Matrix4x4.CreateFromYawPitchRoll(time, 3 * time, 0);
        troupe.FlyingBall = place;
        prop.Place = Matrix4x4.CreateScale(Size) * turn * Matrix4x4.CreateTranslation(place);
        DrawTail(way, time);
    }

    public void Leave()
    {
        if (prop == null)
            return;
        view.Props.Remove(prop);
        view.Trails.Remove(tail);
        troupe.FlyingBall = null;
        thrownFrom.Clear();
        prop = null;
    }

    BallKey[]? WayAt(float time)
    {
        // The latest way that has begun wins, so the ways must be in order of time.
        int last = ways.Length - 1;
        while (last >= 0 && ways[last][0].Time > time)
            last--;
        return last < 0 ? null : ways[last];
    }

    Vector3 PlaceAt(BallKey[] way, float time)
    {
        int from = LastKey(way, time);
        if (from == way.Length - 1)
            return PlaceOf(way[from]);
        // The next key is later than the time, so the divisor is above zero. With keys at 2 and 4,
        // time 2.5 gives 0.25. A catcher's hand is looked up anew each time, so the flight ends
        // where it is now.
        float part = (time - way[from].Time) / (way[from + 1].Time - way[from].Time);
        return Vector3.Lerp(PlaceOf(way[from]), PlaceOf(way[from + 1]), part);
    }

    Vector3 PlaceOf(BallKey key) =>
        thrownFrom.TryGetValue(key, out var hand) ? hand
        : key.Catcher is { } holder ? troupe.OnStage[holder.Role].Actor.BallIn(holder.Hand)
        : key.Place;

    static int LastKey(BallKey[] way, float time)
    {
        int last = way.Length - 1;
        while (last > 0 && way[last].Time > time)
            last--;
        return last;
    }

    // It begins no earlier than the leg of its way that the ball is on.
    void DrawTail(BallKey[] way, float time)
    {
        var place = PlaceAt(way, time);
        var from = PlaceOf(way[LastKey(way, time)]);
        float length = Vector3.Distance(from, place);
        // After 28 units the tail starts 7/28 = 0.25 of the way back from the ball. A length of 0
        // never reaches the division.
        var start = length > TailLength ? Vector3.Lerp(place, from, TailLength / length) : from;
        tail.Points.Clear();
        for (int step = 0; step <= TailSteps; step++)
            tail.Points.Add(Vector3.Lerp(start, place, step / (float)TailSteps));
    }
}
