using SkiaSharp;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.BallPlay.Shots;

/// <summary>The words that tell a learner how he has timed a swipe.</summary>
static class TimingGrade
{
    public static (string Text, SKColor Color) Of(ActionTime timing) =>
        timing switch
        {
            ActionTime.Perfect => ("PERFECT", Tone.Good),
            ActionTime.Good => ("A LITTLE EARLY", Tone.Coin),
            ActionTime.Early or ActionTime.TooEarly => ("EARLY", Tone.Coin),
            _ => ("LATE", Tone.Danger),
        };
}
