/*
 * Checks who takes the field for a side, what the men wear and how they gather after a catch. Each
 * test starts its own match with a FieldingGround and waits for the first delivery, so the men are
 * in place before it changes the squad, the kit or the ball.
 */
using System.Numerics;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Tests.Fielding;

public class FieldingSideTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Eleven_different_players_field_however_many_keepers_a_team_names(int keepers)
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        var squads = ground.Host.Scenes.Find<XMLGamePlayers>()!;
        var players = squads.GetMyOpponentTeam().players;
        for (int i = 0; i < players.Count; i++)
            players[i] = players[i] with { isWicketKeeper = i < keepers };
        // The team is fetched anew to show that the changes reached the squad itself, which
        // AssignPlayers is given next.
        Assert.Equal(keepers, squads.GetMyOpponentTeam().players.Count(static player => player.isWicketKeeper));
        ground.Fielders.AssignPlayers(squads, players[^1], Team.Batting);
        Assert.Equal(players.Select(static player => player.id).Order(), ground.Men.Select(static man => man.GetProfile().id).Order());
        Assert.Equal(players[^1].id, ground.Men.Single(static man => man.IsBowler).GetProfile().id);
    }

    [Theory]
    [InlineData(true, Headgear.None)]
    [InlineData(false, Headgear.SunHat)]
    public void Only_the_keeper_plays_covered_and_what_a_scene_hands_out_goes_with_the_next_bowler(bool isBeach, Headgear inScene)
    {
        using var ground = new FieldingGround(isBeach: isBeach);
        ground.AwaitBall();
        var man = ground.Men.First(static fielder => !fielder.IsKeeper);
        man.Kit.WearHat();
        Assert.Equal(inScene, man.Kit.Headgear);
        // Giving the man his own profile again is enough to take the scene's hat off him.
        man.SetProfile(man.GetProfile(), default);
        Assert.All(ground.Men, static fielder =>
            Assert.Equal(fielder.IsKeeper ? Headgear.KeeperHelmet : Headgear.None, fielder.Kit.Headgear)
        );
    }

    [Fact]
    public void Everybody_runs_to_the_man_who_has_held_a_catch_and_nobody_into_another()
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        var catcher = ground.ManNear(-150, -60);
        ground.HitAt(catcher, Vector3.Distance(catcher.Position, FieldingGround.Bat), seconds: 3);
        Assert.True(ground.PlayUntil(() => catcher.HasBall, 4));
        var before = ground.Men.Where(man => man != catcher).ToDictionary(man => man, Away);
        ground.Wait(3);
        // Each man must have come at least 100 units nearer, or to within 20 where that asks less,
        // but no closer than 8. From 250 away he may end at 150, from 90 at 20.
        Assert.All(before, man => Assert.InRange(Away(man.Key), 8, MathF.Max(man.Value - 100, 20)));

        float Away(Fielder man) => Vector3.Distance(man.Position, catcher.Position);
    }
}
