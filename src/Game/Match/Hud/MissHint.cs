using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.BallPlay.Shots;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Hud;

/// <summary>Who is shown when to swipe is also told why he has missed.</summary>
sealed class MissHint : Component
{
    const float Seconds = 2.5f;

    /// <summary>The ball is past the striker, and no bat has sent it elsewhere.</summary>
    public void BallMissed()
    {
        if (Host.Scenes.Find<BattingControls>() is not { ShowsTiming: true })
            return;
        var striker = Require<BattingController>().GetStriker();
        if (!striker.IsAutoPlay && striker.Strokes.Selected is { } shot)
            Require<InfoMessage>().Show(ShotAdvice.OfMiss(shot, Require<StrikeController>().AreLoftsRisky), Seconds);
    }
}
