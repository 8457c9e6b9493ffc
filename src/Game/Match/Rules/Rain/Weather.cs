using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Match.Rules.Rain;

/// <summary>The weather of a match: whether it turns bad, when, and how much. It only changes during the chase.</summary>
public sealed class Weather
{
    /// <summary>Stands in place of a probability, and marks a match that rain has stopped.</summary>
    public const float Stopped = -99;

    const float RealRainPercent = 50;

    /// <summary>0 is no rain, less than 50 is drizzle, and more is rain that stops play.</summary>
    public float Probability { get; set; }

    public float RainOver { get; set; }

    public int BallsSinceTurn { get; set; }

    public bool IsRaining { get; private set; }
    public bool IsDrizzling { get; private set; }
    public bool IsCloudy { get; private set; }

    public bool IsDark => IsRaining || IsDrizzling || IsCloudy;
    public bool HasStoppedPlay => Probability == Stopped;

    /// <summary>Whether it rains, is about to rain, or rain has cost overs already.</summary>
    public bool IsBad => IsRaining || IsCloudy || HasStoppedPlay;

    /// <summary>Draws the weather of a match. Only overcast times of day have any.</summary>
    public void Draw(int matchTime, int totalOvers)
    {
        if (matchTime is not (GameData.TIME_DAY_OVERCAST or GameData.TIME_NIGHT_OVERCAST))
            return;
        (Probability, RainOver) = totalOvers switch
        {
            2 => (10, 0),
            5 or 10 => (10, Utility.Random(1, 3)),
            20 => (Utility.Random(50, 95), Utility.Random(6, 11)),
            50 => (Utility.Random(50, 95), Utility.Random(12, 16)),
            _ => (0, RainOver),
        };
    }

    public void ClearUp() => IsRaining = false;

    /// <summary>Called after every ball of the chase.</summary>
    public void Turn(int oversComplete)
    {
        if (RainOver - 1 == oversComplete)
        {
            IsRaining = false;
            IsDrizzling = false;
            IsCloudy = true;
            BallsSinceTurn++;
        }
        else if (RainOver <= oversComplete)
        {
            BallsSinceTurn++;
            if (Probability >= RealRainPercent)
            {
                IsCloudy = true;
                IsRaining |= BallsSinceTurn >= 2;
            }
            else
                IsDrizzling = BallsSinceTurn <= Utility.Random(10, 20); // It lasts for ten to twenty balls.
        }
        if (IsRaining)
            IsDrizzling = IsCloudy = false;
    }

    public void LiftClouds() => IsCloudy = false;
}
