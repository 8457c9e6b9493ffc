using SkiaSharp;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.BattingInput;

/// <summary>In a player's first match, a word beside the ball's ring tells what its colours mean.</summary>
sealed class TimingWord : Component
{
    const float Width = 132;
    const float Height = 46;
    const float AboveBall = 48;

    bool isFirstMatch;

    BattingControls Controls => field ??= Require<BattingControls>();
    Ball Ball => field ??= Require<Ball>();

    protected override void OnStart() => isFirstMatch = Host.Preferences.Get(GameData.S_TOTAL_BALLS, 0) == 0;

    protected override void OnShow(Ui ui)
    {
        if (!isFirstMatch || Controls.IsItTime is not { } isItTime || ui.SpotOf(Host.View.Camera, Ball.Position) is not { } spot)
            return;
        ui.Show(new Look(isItTime), spot.X - Width / 2, spot.Y - AboveBall - Height, Width, Height);
    }

    readonly record struct Look(bool IsItTime) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Slab(0, 0, width, height, IsItTime ? Tone.Good : ScoreCorners.Glass);
            canvas.Write(IsItTime ? "NOW!" : "WAIT", width / 2, height / 2, Face.Action, IsItTime ? Tone.Night : Tone.Chalk, Align.Center);
        }
    }
}
