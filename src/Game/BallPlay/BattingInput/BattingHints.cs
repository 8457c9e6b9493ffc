using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>Tells how to bat with what the player has in his hands, until he has hit a few balls.</summary>
public sealed class BattingHints : Component
{
    // Above the loft button, along its leaning edge.
    const float Side = Space.Margin + 35,
        Foot = 572,
        Width = 430,
        Height = 52,
        Step = 60;

    BattingController batting = null!;
    Lesson lesson = null!;
    bool wasHit;

    protected override void OnCreate()
    {
        batting = Object.Require<BattingController>();
        lesson = new Lesson(Host, "batting", 4);
    }

    protected override void OnFrame()
    {
        bool isHit = batting.BallStrikePoint != default;
        if (isHit && !wasHit && !batting.GetStriker().IsAutoPlay)
            lesson.Done();
        wasHit = isHit;
    }

    protected override void OnShow(Ui ui)
    {
        if (lesson.IsLearned || !batting.IsPlayerFacing)
            return;
        var (step, shot) = ui.LastUsed switch
        {
            Device.Keys => ("Left, right", "Arrows"),
            Device.Pad => ("Left stick", "Right stick"),
            _ => ("Drag", "Swipe"),
        };
        float left = ui.Window.Left + Side,
            top = ui.Window.Bottom - Foot;
        if (batting.IsBallInTheAir)
            ui.Show(new HintLook(shot, "Hit it that way"), left, top + Step, Width, Height);
        else
        {
            ui.Show(new HintLook(step, "Step to its line"), left + Step * Space.Lean, top, Width, Height);
            ui.Show(new HintLook(shot, "Then hit it that way"), left, top + Step, Width, Height);
        }
    }
}
