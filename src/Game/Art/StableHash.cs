namespace Zorvanta.Game.Art;

/// <summary>Turns an id into a number that is the same on every machine, so that what is chosen by it always looks alike.</summary>
static class StableHash
{
    public static uint Of(string id)
    {
        uint hash = 2166136261;
        foreach (char letter in id)
            hash = unchecked((hash ^ letter) * 16777619);
        return hash;
    }
}
