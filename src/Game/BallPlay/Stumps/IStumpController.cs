using System.Numerics;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;

namespace Zorvanta.Game.BallPlay.Stumps;

/// <summary>Both wickets and the detector behind the striker. It also judges whether a ball would have hit the stumps.</summary>
public interface IStumpController : IBallListener
{
    bool IsStumpHit { get; }

    /// <summary>The point at which a fielder aims when he throws at the striker's stumps. The lower ones are the bowler's.</summary>
    Vector3 UpperStumpBallHitTargetPosition { get; }
    Vector3 LowerStumpBallHitTargetPosition { get; }

    /// <summary>Sets both wickets up again after a ball. They notice a ball only from <see cref="IBallListener.Ready"/> on.</summary>
    void Rebuild() { }

    /// <summary>Tells the detector whether the striker is right-handed or left-handed.</summary>
    void BatsmanSide(BallDetector.Side side) { }

    /// <summary>Makes a wicket fly apart in this way.</summary>
    void StumpHitType(IStump stump, StumpHitType kind) { }

    /// <summary>Where a fielder throws who wants to break the striker's wicket: to whoever guards it, or at the stumps.</summary>
    Vector3 GetUpperStumpTarget(IFielder thrower, bool enableOverthrow);
    Vector3 GetLowerStumpTarget(IFielder thrower, bool enableOverthrow);

    /// <summary>
    /// Whether a ball that hit the pads looks like leg before wicket, to the umpire or to the fielders, who are more hopeful.
    /// </summary>
    bool IsPosibilyLBW(IBall ball, bool isUmpire);

    void Enable(bool enable) { }
}
