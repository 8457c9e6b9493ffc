namespace Zorvanta.Game.Umpiring.Replays;

/// <summary>A stretch of a recording that is shown slowly, and nearly stands still at the moment that it is about.</summary>
/// <param name="From">Its first second in the recording.</param>
/// <param name="To">Its last one.</param>
/// <param name="Moment">When time nearly stands still.</param>
readonly record struct SlowMotion(float From, float To, float Moment)
{
    // How many times longer the moment lasts than all else, and the seconds around it that share in that.
    const float Longer = 6;
    const float Around = 0.06f;

    // Halvings of the stretch: enough for a thousandth of a frame.
    const int Steps = 20;

    /// <summary>What the recording shows after a part of the stretch's showing time.</summary>
    public float At(float part)
    {
        float wanted = float.Lerp(Shown(From), Shown(To), part);
        var (before, after) = (From, To);
        for (int i = 0; i < Steps; i++)
        {
            float middle = (before + after) / 2;
            (before, after) = Shown(middle) < wanted ? (middle, after) : (before, middle);
        }
        return before;
    }

    // How long it takes to come here, in seconds of what is far from the moment.
    float Shown(float time) => time + Longer * Around * MathF.Atan((time - Moment) / Around);
}
