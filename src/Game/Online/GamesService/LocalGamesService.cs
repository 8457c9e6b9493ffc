using System.Text;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online.GamesService;

/// <summary>
/// The games service of a desktop. It keeps each player's achievements and best scores in one file, and needs no sign-in.
/// </summary>
public sealed class LocalGamesService : IGamesService
{
    const string FileName = "games_service.json";

    public bool IsSignedIn { get; private set; }
    public string PlayerId => Host.Current.Device.Identifier;

    static string Player => Account.IsGuest || Account.UserName == "" ? "GUEST" : Account.UserName;

    /// <summary>For each player, the steps made towards each achievement, and the best score of each leaderboard.</summary>
    Dictionary<string, Dictionary<string, long>> Records =>
        field ??= Wire.Read<Dictionary<string, Dictionary<string, long>>>(Encoding.UTF8.GetString(Host.Current.Data.Read(FileName) ?? []))
            ?? [];

    Dictionary<string, long> Own => Records[Player] = Records.GetValueOrDefault(Player) ?? [];

    public void SignIn(Action<bool> answer) => answer(IsSignedIn = true);

    public void Unlock(string achievement) => Raise((achievement, int.MaxValue));

    public void Increment(string achievement, int steps) => Raise((achievement, Own.GetValueOrDefault(achievement) + steps));

    public void ReportScore(string leaderboard, long score) => Raise((leaderboard, score));

    public void ShowAchievements()
    {
        TakeInTotals();
        Host.Current.Scenes.Add("achievements").Add<AchievementsPage>(page => page.Steps = Own).Open();
    }

    public void ShowLeaderboards()
    {
        TakeInTotals();
        Host.Current.Scenes.Add("leaderboards").Add<ScoreTablesPage>(page => page.Records = Records).Open();
    }

    void TakeInTotals()
    {
        var counted = Achievement.All.Select(static a => (a.Id, a.Total)).Concat(ScoreTable.All.Select(static t => (t.Id, t.Total)));
        Raise([.. counted.Select(static entry => (entry.Id, (long)Host.Current.Preferences.Get(entry.Total, 0)))]);
    }

    /// <summary>Raises values, but never lowers them.</summary>
    void Raise(params (string Id, long Value)[] reached)
    {
        foreach (var (id, value) in reached)
            Own[id] = Math.Max(value, Own.GetValueOrDefault(id));
        Host.Current.Data.Write(FileName, Encoding.UTF8.GetBytes(Wire.Write(Records)));
    }
}
