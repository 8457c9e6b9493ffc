/*
 * Checks that a review, played through StartDRS, AppealDRS and StopDRS in that order, puts the
 * fielders back on their exact places.
 */
namespace Zorvanta.Game.Tests.Fielding;

public class ReviewTests
{
    [Fact]
    public void After_a_review_the_fielders_stand_where_they_stood()
    {
        using var ground = new FieldingGround();
        ground.AwaitBall();
        // ToList records the places now, as a lazy query would read them after the review.
        var before = ground.Fielders.GetAllFielders().Select(static fielder => fielder.Position).ToList();
        ground.Fielders.Team.StartDRS();
        ground.Fielders.Team.AppealDRS();
        Assert.Equal(3, ground.Fielders.GetAllFielders().Count(static fielder => fielder.Position == default));
        ground.Fielders.Team.StopDRS();
        Assert.Equal(before, ground.Fielders.GetAllFielders().Select(static fielder => fielder.Position));
    }
}
