/*
 * Answers for stumps that are never hit and never give a possible leg-before, so no wicket comes
 * from them. Throws at either end are aimed at the origin.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Stands in where there are no stumps.</summary>
sealed class NoStumps : Component, IStumpController
{
    public bool IsStumpHit => false;
    /// <summary>
    /// The two targets lie 5.5 high on the middle line, at opposite ends of the pitch: only the
    /// sign of z differs.
    /// </summary>
    public Vector3 UpperStumpBallHitTargetPosition => new(0, 5.5f, Creases.Bowling);
    public Vector3 LowerStumpBallHitTargetPosition => new(0, 5.5f, -Creases.Bowling);

    public Vector3 GetUpperStumpTarget(IFielder thrower, bool enableOverthrow) => default;

    public Vector3 GetLowerStumpTarget(IFielder thrower, bool enableOverthrow) => default;

    public bool IsPosibilyLBW(IBall ball, bool isUmpire) => false;
}
