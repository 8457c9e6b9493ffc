/*
 * Passes the scenes' requests on to the bowler, who remembers one place at each Begin and returns
 * to it at End, so these calls belong in pairs and mustn't overlap.
 */
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Deliveries;

// What the scenes between the balls want of the bowler.
public sealed partial class BowlingController
{
    public void CutSceneBowlerWarmUpBegin(Place bowlerPosition) => bowler.CutSceneBowlerWarmUpBegin(bowlerPosition, ball);

    public void CutSceneBowlerWarmUpEnd() => bowler.CutSceneBowlerWarmUpEnd();

    public void CutSceneBowlerSledgingBatsmanBegin() => bowler.CutSceneBowlerSledgingBatsmanBegin();

    public void CutSceneBowlerSledgingBatsmanEnd() => bowler.CutSceneBowlerSledgingBatsmanEnd();
}
