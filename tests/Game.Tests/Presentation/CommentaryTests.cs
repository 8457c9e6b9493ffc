/*
 * Drives the commentator on a host with silent speakers and checks which recordings are started,
 * in what order, and when one gives way to another. Comments go in through Queue, which lines them
 * up, or Play, which interrupts. Time moves only when a test advances the host, and Listen then
 * gathers the names of the recordings, which CategoryOf turns back into comments. The test
 * framework builds the class anew for each case, so no queue carries over.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Presentation.Commentary;
using Zorvanta.Platform;
using Zorvanta.Platform.Sound;
using static Zorvanta.Game.BallPlay.Comment;

namespace Zorvanta.Game.Tests.Presentation;

public class CommentaryTests
{
    readonly SilentSpeakers speakers = new();
    readonly Host host;
    readonly CommentryManager commentator;

    public CommentaryTests()
    {
        host = new Host(new() { Speakers = speakers, Seed = 1 });
        commentator = host.Scenes.Add("commentator").Add<CommentryManager>();
    }

    /// <summary>
    /// Looks for the first take of each number, the one ending in _1. Further takes are not
    /// checked.
    /// </summary>
    [Theory]
    [InlineData("english")]
    [InlineData("hindi")]
    public void Every_category_has_been_recorded(string language) =>
        Assert.All(Enum.GetValues<Comment>().SelectMany(CommentryManager.GetCommentNumber), number =>
            Assert.NotNull(host.Assets.Find($"sounds/commentary/{language}/{number}_1"))
        );

    /// <summary>
    /// The same pair queued twice is said twice if it ends in Salutation, but once if it ends in
    /// Sixer. Four followed by Four and Wide is kept whole, because the second list ends
    /// differently.
    /// </summary>
    [Theory]
    [InlineData(new[] { Sixer, Salutation }, new[] { Sixer, Salutation }, new[] { Sixer, Salutation, Sixer, Salutation })]
    [InlineData(new[] { Salutation, Sixer }, new[] { Salutation, Sixer }, new[] { Salutation, Sixer })]
    [InlineData(new[] { Four }, new[] { Four, Wide }, new[] { Four, Four, Wide })]
    public void Only_a_list_that_ends_like_the_last_is_dropped(Comment[] first, Comment[] second, Comment[] said)
    {
        commentator.Queue(first);
        commentator.Queue(second);
        Assert.Equal(said, Listen().Select(CategoryOf));
    }

    [Theory]
    [InlineData(Bowled, new[] { Bowled })]
    [InlineData(Four, new Comment[0])] // It was the last in the queue, and nothing is announced twice in a row.
    public void An_interruption_ends_what_is_said_and_what_waits(Comment interruption, Comment[] said)
    {
        commentator.Queue(InTheAir, Four);
        host.Advance(0.2f);
        commentator.Play(interruption);
        // Lets the interrupted take fall silent first, since Listen would note it if it still
        // sounded.
        host.Advance(0.1f);
        Assert.Equal(said, Listen().Select(CategoryOf));
    }

    [Theory]
    [InlineData(1.5, true)]
    [InlineData(2, false)]
    public void Whoever_interrupts_him_lets_him_finish_a_sentence_that_is_nearly_over(double secondsLeft, bool isFinished)
    {
        commentator.Queue(Salutation);
        host.Advance(0.1f);
        string greeting = speakers.LastStarted;
        // Plays the greeting a second time just to read its length, and stops it before a frame
        // can pass, so that Playing holds one voice again.
        var again = host.Audio.Play($"sounds/commentary/english/{greeting}", SoundGroup.Crowd);
        double length = host.Audio.SecondsLeft(again);
        host.Audio.Stop(again);
        host.Advance((float)(length - secondsLeft));
        commentator.Play(NotOut);
        host.Advance(0.3f);
        Assert.Equal(isFinished, speakers.Playing.Single().Name == greeting);
    }

    [Fact]
    public void However_quickly_the_player_calls_the_host_of_the_toss_finishes_his_sentence()
    {
        commentator.Queue(BeginToss);
        host.Advance(0.2f);
        commentator.Play(P_CallHeads);
        host.Advance(0.5f);
        commentator.Play(ResultIsHeads);
        Assert.Equal([BeginToss, ResultIsHeads], Listen().Select(CategoryOf));
    }

    [Theory]
    [InlineData(Four)]
    [InlineData(Sixer)]
    [InlineData(FielderSavesRuns)]
    [InlineData(BatsmanDefended)]
    [InlineData(BB_BatsmanReady)]
    [InlineData(StrokeOnDrive)]
    [InlineData(InTheAir)]
    [InlineData(Wide)]
    public void What_can_happen_to_every_ball_of_an_over_is_never_said_the_same_way_twice(Comment often)
    {
        // A single list may repeat itself, so all six are said. A recording used twice makes the
        // distinct count fall below six.
        commentator.Queue([.. Enumerable.Repeat(often, 6)]);
        Assert.Equal(6, Listen().Distinct().Count());
    }

    [Fact]
    public void The_settings_take_effect_in_the_middle_of_a_match()
    {
        host.Preferences.Set(GameData.PREFS_COMMENTARY_LANG, GameData.COMM_HINDI);
        host.Advance(0.1f);
        commentator.Play(NotOut);
        host.Advance(0.1f);
        var loud = speakers.Playing.Single().Tone;
        host.Preferences.Set(GameData.PREFS_COMM_VOL, 0.5f);
        host.Advance(0.1f);
        // Hindi is spoken at a pitch of 0.9, and the volume preference of 0.5 halves the take that
        // is already sounding.
        Assert.Equal((0.9f, loud.Volume / 2), (loud.Pitch, speakers.Playing.Single().Tone.Volume));
    }

    /// <summary>
    /// Recordings are numbered from 1 and the enum from 0: a take "12_3" belongs to the comment
    /// with value 11.
    /// </summary>
    static Comment CategoryOf(string take) => (Comment)(int.Parse(take.Split('_')[0]) - 1);

    /// <summary>
    /// Listens for 300 frames of 0.1, or 30 seconds. A recording that directly follows itself is
    /// noted once, even after a pause, and two voices at the same time make SingleOrDefault throw.
    /// </summary>
    List<string> Listen()
    {
        List<string> takes = [];
        for (int frame = 0; frame < 300; frame++)
        {
            host.Frame(0.1f);
            if (speakers.Playing.SingleOrDefault().Name is { } take && take != takes.LastOrDefault())
                takes.Add(take);
        }
        return takes;
    }
}
