using System.Globalization;

namespace Zorvanta.Game.Online.Events;

/// <summary>The server's dates, which mean days in the player's own calendar.</summary>
static class EventDates
{
    /// <summary>A date that can't be read is in the distant past.</summary>
    public static DateTime Day(string text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var time) ? time.Date : DateTime.MinValue;

    public static string Text(DateTime day) => day == DateTime.MinValue ? "-" : day.ToString("MMMM dd", CultureInfo.CurrentCulture);

    public static string TimeLeft(TimeSpan left) =>
        left.Days >= 1
            ? $"{left.Days} DAYS : {left.Hours} HR : {left.Minutes} MIN"
            : $"{left.Hours} HR : {left.Minutes} MIN : {left.Seconds} SECS";
}
