namespace Zorvanta.Server.Storage.Tables;

/// <summary>
/// The statistics by which accounts are ranked. The game asks for them by these names. Their numbers are stored, so add new ones at the
/// end.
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
