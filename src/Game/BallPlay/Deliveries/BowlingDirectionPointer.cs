using System.Numerics;

namespace Zorvanta.Game.BallPlay.Deliveries;

/// <summary>Works out where a ball passes the striker's stumps, from where it pitches, its length and its line from there.</summary>
sealed class BowlingDirectionPointer
{
    // For each length: the height at which the ball passes the stumps, and which share of its time it takes from the pitch to there.
    static readonly (float Height, float TimeShare)[] lengths = [(1.2f, 0.1f), (3.6f, 0.2f), (6.6f, 0.3f), (10.5f, 0.4f), (16, 0.5f)];

    Vector3 pitch;
    Vector3 release;
    float wideRange = 1;
    int length;

    public float PitchTargetSpeedRatio => lengths[length].TimeShare;

    public void SetTargetWideRange(float range) => wideRange = range;

    public void SetBallReleasePoint(Vector3 point) => release = point;

    public void SetPitch(Vector3 point) => pitch = point;

    public void SetBallLength(BallLength ballLength)
    {
        if (ballLength != BallLength.UnKnown)
            length = (int)ballLength - 1;
    }

    /// <summary>A straight ball keeps its line. The others leave it to the bowler's left or right.</summary>
    public Vector3 GetTarget(PitchIndicator.Direction direction)
    {
        float ahead = (Creases.Bowling - release.Z) / (pitch.Z - release.Z);
        float straight = release.X + (pitch.X - release.X) * ahead;
        return new(straight + wideRange * (direction - PitchIndicator.Direction.Straight), lengths[length].Height, Creases.Bowling);
    }
}
