using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>Both wickets and the detector behind the striker. It also judges whether a ball would have hit the stumps.</summary>
public interface IStumpController : IBallListener
{
    bool IsStumpHit { get; }

    Vector3 UpperStumpBallHitTargetPosition { get; }
    Vector3 LowerStumpBallHitTargetPosition { get; }

    /// <summary>Sets both wickets up again after a ball. They notice a ball only from <see cref="IBallListener.Ready"/> on.</summary>
    void Rebuild();

    /// <summary>Turns the detector to the striker's side: 1 for a right-hander, 0 for a left-hander.</summary>
    void BatsmanSide(int side);

    void StumpHitType(IStump stump, StumpHitType kind);
    Vector3 GetUpperStumpTarget(IFielder thrower, bool enableOverthrow);
    Vector3 GetLowerStumpTarget(IFielder thrower, bool enableOverthrow);

    /// <summary>
    /// Whether a ball that hit the pads looks like leg before wicket, to the umpire or to the fielders, who are more hopeful.
    /// </summary>
    bool IsPosibilyLBW(IBall ball, bool isUmpire);

    void Enable(bool enable);
}
