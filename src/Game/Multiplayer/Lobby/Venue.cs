using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Multiplayer.Lobby;

/// <summary>The ground, pitch and time of day of a duel. The game of the player who was in the room first draws it.</summary>
readonly record struct Venue(string StadiumId, int PitchType, int MatchTime)
{
    const int DeadPitchesOf10 = 6;

    static readonly string[] stadiumIds = ["4", "22", "5", "18", "11", "20", "21"];

    /// <summary>Checks a venue from the network, which is used as an index and in file names.</summary>
    public bool CouldBeDrawn =>
        stadiumIds.Contains(StadiumId)
        && PitchType is GameData.PITCH_DEAD or GameData.PITCH_DUSTY
        && MatchTime is >= GameData.TIME_DAY and <= GameData.TIME_DUSK;

    public static Venue Draw() =>
        new(
            stadiumIds[Utility.Random(0, stadiumIds.Length)],
            Utility.Random(0, 10) < DeadPitchesOf10 ? GameData.PITCH_DEAD : GameData.PITCH_DUSTY,
            Utility.Random(GameData.TIME_DAY, GameData.TIME_DUSK + 1)
        );
}
