using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>Both wickets, the detector behind the striker, and the question whether a ball would have hit.</summary>
public interface IStumpController : IBallListener
{
    /// <summary>A wicket was broken on this ball.</summary>
    bool IsStumpHit { get; }

    // Where throws at the wickets are aimed.
    Vector3 UpperStumpBallHitTargetPosition { get; }
    Vector3 LowerStumpBallHitTargetPosition { get; }

    /// <summary>Both wickets stand again once a ball is over. They notice the next one from <see cref="IBallListener.Ready"/>.</summary>
    void Rebuild();

    /// <summary>Turns the detector to the striker's side: 1 for a right-handed striker, 0 for a left-handed one.</summary>
    void BatsmanSide(int side);

    void StumpHitType(IStump stump, StumpHitType kind);
    Vector3 GetUpperStumpTarget(IFielder thrower, bool enableOverthrow);
    Vector3 GetLowerStumpTarget(IFielder thrower, bool enableOverthrow);

    /// <summary>Whether a ball on the pads looks like leg before wicket: to the umpire, or to the more hopeful fielders.</summary>
    bool IsPosibilyLBW(IBall ball, bool isUmpire);

    void Enable(bool enable);
}
