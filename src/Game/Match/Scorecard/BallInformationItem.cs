namespace Zorvanta.Game.Match.Scorecard;

/// <summary>A place for one ball on the strip of the over.</summary>
/// <param name="Ball">What it has brought, once it is bowled.</param>
/// <param name="IsNext">Everybody is ready for it.</param>
readonly record struct BallInformationItem(BallRecord? Ball, bool IsNext = false)
{
    /// <summary>The ball's word; nothing for the next ball, and "-" for those after it.</summary>
    public string GetText() => Ball?.Word ?? (IsNext ? "" : "-");
}
