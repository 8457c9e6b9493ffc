/*
 * Paints one challenge from its cell data. Paint cuts the given area into strips, the pairing from
 * the top and the reward and task from the bottom, and writes the story in what remains.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>A challenge in full, beside its list: the sides, the story, the task and the reward.</summary>
readonly record struct ChallengeCard(ChallengesCellData Data) : ILook
{
    const float PairingHeight = 224;
    const float TaskHeight = 136;
    const float RewardHeight = 80;

    static readonly TypeStyle storyType = Face.Body with { Size = 30 };

    public void Paint(SKCanvas canvas, float width, float height)
    {
        var room = new Box(0, 0, width, height);
        canvas.Box(0, 0, width, height, Tone.Panel.Fade(0.96f));
        new FaceOffLook(Data.TeamA, Data.TeamB).Paint(canvas, width, room.CutTop(PairingHeight, Space.Gap).Height);
        // The reward is cut before the task and so lies at the very bottom. At a height of 1000 it
        // fills 920 to 1000, and the task 784 to 920.
        PaintReward(canvas, room.CutBottom(RewardHeight, gap: 0));
        PaintTask(canvas, room.CutBottom(TaskHeight, gap: 0));

        var story = room.Inset(Space.Wide, 0);
        // CutTop also moves the top of the story box down, so the description below starts under
        // this heading.
        canvas.Write(Data.ChallengeInfo, story.Left, story.CutTop(Space.Margin).MidY, Face.Head, Tone.Chalk, maxWidth: story.Width);
        canvas.WriteLines(Data.Challenge.challenge_desc, story.Left, story.Top + Space.Near, storyType, Tone.Muted, story.Width);
    }

    void PaintTask(SKCanvas canvas, Box box)
    {
        float room = box.Width - 2 * Space.Wide;
        canvas.Box(0, box.Top, box.Width, box.Height, Tone.Raised);
        canvas.Box(0, box.Top, Space.Tight, box.Height, Tone.Ball);
        canvas.Write(Data.Task, Space.Wide, box.Top + 48, Face.Title, Tone.Chalk, maxWidth: room);
        canvas.Write(Data.Rule, Space.Wide, box.Top + 106, Face.Row, Tone.Muted, maxWidth: room);
    }

    void PaintReward(SKCanvas canvas, Box box)
    {
        // The reward isn't stored with the challenge but worked out from the runs it asks for and
        // its difficulty.
        var reward = ChallengeReward.For(Data.Challenge.challenge_remaining_runs, Data.Challenge.difficulty_level);
        float x = PaintAmount(canvas, Icon.Coin, $"{reward.Coins}", Tone.Coin, Space.Wide, box.MidY);
        PaintAmount(canvas, Icon.Star, $"{reward.Xp} XP", Tone.Xp, x, box.MidY);
        canvas.Write(Data.Level, box.Right - Space.Wide, box.MidY, Face.Action, Tone.Muted, Align.Right);
    }

    /// <summary>
    /// Returns where the next amount can start, so that amounts of different widths don't overlap.
    /// With x at 100 and a text 50 wide, the text runs from 148 to 198, and the result is 198 plus
    /// Space.Wide.
    /// </summary>
    static float PaintAmount(SKCanvas canvas, Icon icon, string amount, SKColor color, float x, float y)
    {
        icon.Paint(canvas, x + 18, y, 36, color);
        return x + 48 + canvas.Write(amount, x + 48, y, Face.Action, Tone.Chalk) + Space.Wide;
    }
}
