/*
 * Builds the fielding side's objects by adding the controller first, then nine fielders, the
 * bowler's part and the keeper, and returns the object that carries the controller.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding;

/// <summary>Adds the fielding side to a scene that has its ball, batsmen, bowler and stumps.</summary>
static class FieldingSide
{
    const int OthersThanBowlerAndKeeper = 9;

    public static SceneObject AddTo(SceneDirector scene)
    {
        var side = scene.Add("fielding side");
        side.Add<FielderController>();
        for (int number = 1; number <= OthersThanBowlerAndKeeper; number++)
            AddFielder(scene.Add($"fielder {number}"), PlayerType.Fielder);
        // A bowler is in the scene already, so he gets a Fielder on his own object and no new
        // Actor. With one bowler the side comes to eleven.
        foreach (var bowler in scene.Objects.Where(static thing => thing.Get<Bowler>() != null))
            bowler.Add<Fielder>(static fielder => fielder.Role = PlayerType.Bowler);
        AddFielder(scene.Add("keeper"), PlayerType.WicketKeeper);
        return side;
    }

    static void AddFielder(SceneObject man, PlayerType role)
    {
        man.Add<Actor>();
        man.Add<Fielder>(fielder => fielder.Role = role);
    }
}
