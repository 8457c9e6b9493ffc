using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Multiplayer.Lobby;

/// <summary>Where and when both players bat. The player who was in the room first draws it.</summary>
readonly record struct Venue(string StadiumId, int PitchType, int MatchTime)
{
    static readonly string[] stadiumIds = ["4", "22", "5", "18", "11", "20", "21"];

    /// <summary>It may have come from anybody, and leads into tables and paths.</summary>
    public bool CouldBeDrawn =>
        stadiumIds.Contains(StadiumId)
        && PitchType is GameData.PITCH_DEAD or GameData.PITCH_DUSTY
        && MatchTime is >= GameData.TIME_DAY and <= GameData.TIME_DUSK;

    public static Venue Draw() =>
        new(
            stadiumIds[Utility.Random(0, stadiumIds.Length)],
            Utility.Random(0, 10) > 5 ? GameData.PITCH_DUSTY : GameData.PITCH_DEAD,
            Utility.Random(GameData.TIME_DAY, GameData.TIME_DUSK + 1)
        );
}
