using System.Numerics;
using Zorvanta.Game.Umpiring.Replays;

namespace Zorvanta.Game.Umpiring.Reviews.Tracking;

/// <summary>The striker once more, as he was when the ball came to him and struck him.</summary>
sealed class StruckBatsman
{
    /// <summary>Seconds by which his eyes are behind the ball: he would look down at his pad, and have no face.</summary>
    public const float Late = 0.1f;

    readonly Recording recording;
    readonly ReplayCast cast;
    readonly float delivered;
    readonly float struck;
    readonly Vector3 impact;

    /// <param name="delivered">When the ball left the bowler's hand.</param>
    public StruckBatsman(Recording recording, ReplayCast cast, float delivered, Vector3 impact)
    {
        (this.recording, this.cast, this.delivered, this.impact) = (recording, cast, delivered, impact);
        struck = recording.Strikes(impact, delivered);
        cast.Striker.Effort = struck;
        cast.Striker.Hit = time => recording.BallAt(MathF.Min(time, struck - Late));
    }

    /// <summary>All of him that has to be in a picture when the ball has come so far, his hips first.</summary>
    public List<Spot> SpotsAt(float ball) => cast.SpotsOf(ReplaySubject.Striker, TimeAt(ball));

    /// <summary>How good a picture he makes from a place as the ball strikes him, between 0 and 1.</summary>
    public float WorthFrom(Vector3 eye) => new Silhouette(cast.Striker, struck, hasBat: true, ball: null) { IsStroke = true }.From(eye);

    /// <summary>Shows him as he was when the ball had come so far. As it strikes him, he stands still.</summary>
    public void Show(float ball) => cast.Striker.PlayBack(TimeAt(ball));

    public void Leave() => cast.Striker.StopPlayBack();

    float TimeAt(float ball) => ball < impact.Z ? MathF.Min(recording.Reaches(ball, delivered), struck) : struck;
}
