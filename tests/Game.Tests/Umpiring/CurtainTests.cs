/*
 * Checks the curtain that hides the field when a match opens and when an event is announced. Each
 * test gets a ground of its own, moves time on by hand, and then compares the curtain's flags with
 * the words on the screen.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Game.Tests.Fielding;
using EventType = Zorvanta.Game.Screens.Curtain.EventType;

namespace Zorvanta.Game.Tests.Umpiring;

public sealed class CurtainTests : IDisposable
{
    readonly FieldingGround ground = new(showsScreens: true);

    Curtain Curtain => ground.Host.Scenes.Require<Curtain>();
    IReadOnlyList<string> Words => ground.Host.Ui.Words;

    public void Dispose() => ground.Dispose();

    [Fact]
    public void The_match_opens_behind_a_curtain_with_the_name_of_the_game()
    {
        ground.Host.Advance(1);
        Assert.True(Curtain.IsClosed);
        Assert.Equal("ZORVANTA", Words[^1]);

        ground.AwaitBall();
        Assert.False(Curtain.IsCurtainEventLive);
        Assert.DoesNotContain("ZORVANTA", Words);
    }

    [Theory]
    [InlineData(EventType.Sixer, "SIX")]
    [InlineData(EventType.Four, "FOUR")]
    [InlineData(EventType.Wicket, "WICKET")]
    [InlineData(EventType.Review, "REVIEW")]
    public void It_closes_with_the_word_and_opens_with_whatever_it_is_told_even_while_the_game_is_held(EventType eventType, string word)
    {
        ground.AwaitBall();
        // From here on game time is held under this test's key, so closing and opening have to run
        // without it.
        ground.Host.Time.Hold(this);
        Curtain.IsCurtainDontOverrideEnabled = true;
        Curtain.Close(eventType);
        ground.Host.Advance(1);
        Assert.Contains(word, Words);
        Assert.Empty(ground.Host.Ui.CutWords);

        Curtain.Open();
        ground.Host.Advance(0.05f);
        // After 0.05 seconds the closed and override flags are down already, but the event stays
        // live until the half second below has passed.
        Assert.Equal((false, false, true), (Curtain.IsClosed, Curtain.IsCurtainDontOverrideEnabled, Curtain.IsCurtainEventLive));
        Assert.Equal("ZORVANTA", Words[^1]);
        ground.Host.Advance(0.5f);
        Assert.False(Curtain.IsCurtainEventLive);
    }
}
