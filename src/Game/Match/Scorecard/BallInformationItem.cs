namespace Zorvanta.Game.Match.Scorecard;

/// <summary>
/// One ball of the over: "-" before it is bowled, nothing while it is in play, then its runs, "W", "Wd" or "Nb".
/// </summary>
public sealed class BallInformationItem
{
    string text = "-";

    public string GetText() => text;

    public void SetText(string value) => text = value;
}
