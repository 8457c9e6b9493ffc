/*
 * Plays the toss before a match and checks that the match manager gives each side the part that
 * the player saw or chose. The player's side is NESO and the other MYSF, as ScreenGround sets
 * them. The Toss helper tries seed after seed until the coin falls as a test wants it, and hands
 * back the ground at the point of decision. One test adds an older toss scene to the ground
 * instead and calls its methods directly.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Match.Screens.Toss;
using Zorvanta.Game.Tests.Match.Doubles;
using Zorvanta.Platform.Input;

namespace Zorvanta.Game.Tests.Match.Screens;

public class TossTests
{
    [Fact]
    public void Who_doesnt_want_to_call_can_leave()
    {
        var ground = new ScreenGround(hasToss: true);
        ground.PlayUntil(() => ground.Find<NewTossScene>().Object.IsOn);
        ground.Press("SKIP");
        ground.Host.Ui.Hands.Press(Key.Escape);
        ground.Wait(1);
        ground.Press("LEAVE");
        // A coming scene is the sign that the player is on his way out.
        Assert.NotNull(ground.Host.Scenes.Coming);
    }

    [Fact]
    public void The_winner_bowls_when_he_says_so()
    {
        var ground = Toss("HEADS", isWon: true);
        ground.Press("BOWL");
        ground.Wait(1);

        Assert.True(ground.Match.IsPlayerTeamBowling());
        Assert.Equal("NESO WON THE TOSS & DECIDED TO BOWL FIRST", ground.Match.TossStatus);
        Assert.True(ground.Find<BatsmanSelector>().IsOpen);
    }

    [Fact]
    public void The_loser_does_what_the_other_side_leaves_him()
    {
        var ground = Toss("TAILS", isWon: false);
        // Has to be read before SKIP takes the words away. If the others bat, the player's side
        // must be bowling, so the two values are equal.
        bool theyBat = ground.Reads("THEY BAT FIRST");
        ground.Press("SKIP");

        Assert.Equal(theyBat, ground.Match.IsPlayerTeamBowling());
        Assert.StartsWith("MYSF WON THE TOSS", ground.Match.TossStatus, StringComparison.Ordinal);
    }

    [Fact]
    public void Nobody_asks_the_winner_who_has_answered_already()
    {
        var ground = Toss("TAILS", isWon: false);
        ground.PlayUntil(() => !ground.Find<NewTossScene>().Object.IsOn);
        // Asked only once the toss is off the screen, so that anything said up to its end is
        // included.
        Assert.DoesNotContain(Comment.H_TossWin, ground.Find<Onlookers>().Comments);
    }

    [Fact]
    public void The_older_toss_is_fair_to_tails_and_hands_over_the_side_that_it_shows()
    {
        int wins = 0;
        for (int seed = 1; seed <= 20; seed++)
        {
            var ground = new ScreenGround(seed: seed, hasToss: true, add: TossSequence.AddTo<TossScene>);
            var toss = ground.Find<TossScene>();
            ground.PlayUntil(() => toss.Shown == TossSequence.Panel.ChoosePlay);
            toss.Tails();
            // TossWon is null until the coin has been decided.
            ground.PlayUntil(() => toss.TossWon != null);
            // Taken from the panel before Bowl is called, as that may change what is shown. It is
            // false only if the opponent chose to bowl, and so it is true after a win.
            bool bowls = toss.Shown != TossSequence.Panel.OpponentBowls;
            if (toss.TossWon == true)
            {
                wins++;
                toss.Bowl();
            }
            ground.PlayUntil(() => !toss.Object.IsOn);

            Assert.Equal((bowls, ""), (ground.Match.IsPlayerTeamBowling(), ground.Match.TossStatus));
        }
        // Twenty calls of tails with a fair coin give about 10 wins; four either way are allowed.
        Assert.InRange(wins, 6, 14);
    }

    /// <summary>Goes from the match intro to the toss, calls, and goes on to what has to be decided, or was by the others.</summary>
    static ScreenGround Toss(string call, bool isWon)
    {
        // Each seed needs a new match, since a coin can't be tossed again. The first SKIP leads to
        // the call, the second past the fall of the coin.
        for (int seed = 1; seed < 30; seed++)
        {
            var ground = new ScreenGround(seed: seed, hasToss: true);
            ground.PlayUntil(() => ground.Find<NewTossScene>().Object.IsOn);
            ground.Press("SKIP");
            ground.Press(call);
            ground.Press("SKIP");
            if (ground.Find<NewTossScene>().TossWon == isWon)
                return ground;
        }
        throw new InvalidOperationException("The coin always falls on the same side.");
    }
}
