namespace Zorvanta.Game.Art;

/// <summary>Turns ids into numbers that are the same on every machine, so that what is chosen by them always looks alike.</summary>
static class StableHash
{
    public static uint Of(string id)
    {
        uint hash = 2166136261;
        foreach (char letter in id)
            hash = unchecked((hash ^ letter) * 16777619);
        return hash;
    }

    /// <summary>Neighbouring numbers get very different results.</summary>
    public static uint Of(uint number) => unchecked(number * 2654435761u);
}
