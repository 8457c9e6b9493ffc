namespace Zorvanta.Game.Foundation;

/// <summary>Classes of innings by their length. They decide a bowler's quota and the fields.</summary>
public enum MatchOvers
{
    Overs_50,
    Overs_20,
    Overs_15,
    Overs_10,
    Overs_5,
    Overs_2,
    Overs_1,
}
