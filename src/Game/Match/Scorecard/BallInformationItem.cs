namespace Zorvanta.Game.Match.Scorecard;

/// <summary>A place for one ball on the strip of the over.</summary>
/// <param name="Ball">Null until it is bowled.</param>
/// <param name="IsNext">Whether this is the next ball, and everybody is ready for it.</param>
readonly record struct BallInformationItem(BallRecord? Ball, bool IsNext = false)
{
    /// <summary>The ball's word; nothing for the next ball, and "-" for those after it.</summary>
    public string GetText() => Ball?.Word ?? (IsNext ? "" : "-");
}
