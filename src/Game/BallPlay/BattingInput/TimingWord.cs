using System.Numerics;
using SkiaSharp;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>
/// In a player's first match, a word beside the ball explains its green ring. It stays behind the ball, whose way is free.
/// </summary>
sealed class TimingWord : Component
{
    const float Width = 132;
    const float Height = 46;

    const float FromBall = 54;

    // The word stands in the direction in which the ball was this many seconds ago.
    const float SecondsBack = 0.05f;

    bool isFirstMatch;

    BattingControls Controls => field ??= Require<BattingControls>();
    Ball Ball => field ??= Require<Ball>();

    protected override void OnStart() => isFirstMatch = Host.Preferences.Get(GameData.S_TOTAL_BALLS, 0) == 0;

    protected override void OnShow(Ui ui)
    {
        if (!isFirstMatch || Controls.UntilSwipe != 0)
            return;
        var eye = Host.View.Camera;
        if (ui.SpotOf(eye, Ball.Position) is not { } spot || ui.SpotOf(eye, Ball.Position - Ball.Velocity * SecondsBack) is not { } before)
            return;
        var back = Vector2.Normalize(before - spot - Vector2.UnitY); // above a ball that doesn't move
        float away = FromBall + MathF.Abs(back.X) * Width / 2 + MathF.Abs(back.Y) * Height / 2;
        ui.Show(new Look(), spot.X + back.X * away - Width / 2, spot.Y + back.Y * away - Height / 2, Width, Height);
    }

    readonly record struct Look : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, Tone.Good);
            canvas.Write("NOW!", width / 2, height / 2, Face.Action, Tone.Night, Align.Center);
        }
    }
}
