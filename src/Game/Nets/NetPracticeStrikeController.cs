/*
 * Decides what comes of a stroke in the nets and sends the ball on its way. Foresee looks the
 * result up from the bowling, the shot and the length of the ball. HandleBall starts from that
 * same lookup, finds a landing place for the result, logs the decision and hits the ball there.
 * Both need the table and the targets that OnCreate loads.
 */
using System.Numerics;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Nets;

/// <summary>In the nets, the shot table alone decides for both the player and the computer, without luck, confidence or plans.</summary>
sealed class NetPracticeStrikeController : Component, IStrikeRules
{
    BattingConseqenceParcer battingConsequenceParcer = null!;
    ResultTargets resultTargets = null!;

    public bool HasNarrowTiming => false;

    /// <summary>The newest shots count as strokes here, even the unorthodox ones.</summary>
    public bool IsLoftDrive(PlayType playType) =>
        playType is >= PlayType.Loft_LoftedStraightDrive and <= PlayType.Loft_LoftedThirdManGlance;

    /// <summary>
    /// Only returns the result and leaves the ball alone, so it can be asked before the ball is
    /// struck.
    /// </summary>
    public StrikeController.Result Foresee(Batsman batsman, SelectedShot shot, BowlingType bowlingType, BallLength ballLength) =>
        battingConsequenceParcer.GetStrikeResult(bowlingType, shot, IsLoftDrive(shot.PlayType), ballLength);

    public StrikeController.Result HandleBall(
        Batsman batsman,
        Ball ball,
        Vector3 strikePosition,
        SelectedShot shot,
        BowlingType bowlingType,
        BallLength ballLength
    )
    {
        var result = Foresee(batsman, shot, bowlingType, ballLength);
        var target = resultTargets.GetTarget(result);
        // A result without a target has no landing place either. The ball is then not hit here,
        // but the result is still returned.
        var landing = target?.placeOf(strikePosition, shot.shotAngle, batsman.IsLeftHand);
        var kind = shot.PlayType;
        // This goes to the log alone: a TooEarly shot is noted as Early, while the table was given
        // the shot with its own timing.
        var timing = shot.actionTime == ActionTime.TooEarly ? ActionTime.Early : shot.actionTime;
        Host.Log.Note(
            $"*************CONSEQUENCE***************\n\tSwipe Angle: {shot.shotAngle}\n\tBowling Style: {bowlingType}\n\tShot: {kind}"
                + $"\n\tIs Loft: {IsLoftDrive(kind)}\n\tBall Length: {ballLength}\n\tAction Time: {timing}\n\tResult: {result}"
                + $"\n\tBall Target: {landing?.ToString() ?? "Not Given!"}\n***************************************"
        );
        // Both checks are needed, since a target may exist and still give no place.
        if (target != null && landing is { } place)
            ball.Hit(strikePosition, place, target.reachTime);
        return result;
    }

    protected override void OnCreate()
    {
        resultTargets = new ResultTargets(Host, "targets");
        battingConsequenceParcer = new BattingConseqenceParcer(Host);
        battingConsequenceParcer.Initialize();
    }
}
