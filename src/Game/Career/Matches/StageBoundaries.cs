using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Matches;

/// <summary>Counts the batsman's fours and sixes against what his stage asks for.</summary>
sealed class StageBoundaries(CareerSetup setup, MyCareerObjNotification notification)
{
    /// <param name="card">His scorecard, on which this boundary isn't entered yet.</param>
    public void CheckMyCareerObjectiveNotification(BatsmanScore card, bool isSix)
    {
        var (name, hits, (goal, done)) = isSix ? ("SIXERS", card.sixes, setup.Sixes) : ("FOURS", card.fours, setup.Fours);
        int count = done + hits + 1;
        var color = count >= goal ? GameData.COLOR_GREEN : GameData.COLOR_RED;
        notification.ShowObjectiveNotification($"{name} {count}/{goal}", color);
    }
}
