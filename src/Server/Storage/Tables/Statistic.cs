namespace Zorvanta.Server.Storage.Tables;

/// <summary>
/// The statistics that accounts are ranked by, under the names that the game asks for. The numbers are stored: add at the end.
/// </summary>
enum Statistic
{
    current_xps,
    runs_scored,
    balls_faced,
    fours,
    sixes,
    fifties,
    centuries,
    double_centuries,
    matches_played,
    matches_won,
    matches_lost,
    matches_tied,
    tournaments_won,
    momawards_won,
    mosawards_won,
    balls_bowled,
    wickets_taken,
    hatrick_wickets,
    maiden_over,
}
