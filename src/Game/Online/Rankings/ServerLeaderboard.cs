using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online.Rankings;

/// <summary>The server's ranking of all accounts, by one statistic at a time, with the player's own place below it.</summary>
public sealed class ServerLeaderboard() : MenuPage(ScreenLayer.Panel)
{
    // csharpier-ignore
    static readonly (string Key, string Caption)[] SEARCH_KEYS =
    [
        ("current_xps", "EXPERIENCE"), ("runs_scored", "RUNS"), ("balls_faced", "BALLS FACED"), ("fours", "FOURS"), ("sixes", "SIXES"),
        ("fifties", "FIFTIES"), ("centuries", "HUNDREDS"), ("double_centuries", "DOUBLE HUNDREDS"), ("matches_played", "MATCHES"),
        ("matches_won", "WINS"), ("matches_lost", "DEFEATS"), ("matches_tied", "TIES"), ("tournaments_won", "TOURNAMENTS WON"),
        ("momawards_won", "MAN OF THE MATCH"), ("mosawards_won", "MAN OF THE SERIES"), ("balls_bowled", "BALLS BOWLED"),
        ("wickets_taken", "WICKETS"),
    ];

    readonly ScrollList list = new("ranking") { Size = 75.5f };
    LeaderboardItem[] lbItems = [];
    LeaderboardItem? mine;
    int currentIndex;
    FetchStatus? status;

    protected override string Title => "RANKINGS";
    protected override string Note => "As of each player's last log-in";
    protected override bool HasTopBar => false;

    public override void GoBack() => Close();

    protected override void OnOpened()
    {
        if (status == null)
            LoadLeaderboard();
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        var (key, caption) = SEARCH_KEYS[currentIndex];
        if (ui.Stepper(key, caption, Layout.Title.AtRight(620), name: "statistic") is not 0 and var step)
            SetSearchKey((currentIndex + step + SEARCH_KEYS.Length) % SEARCH_KEYS.Length);
        var foot = Layout.Foot;
        foot.CutLeft(Layout.Back.Width, Space.Wide);
        if (mine is { } own)
            ui.Show(own, foot);
        if (lbItems.Length == 0 && ui.EmptyList(status ?? FetchStatus.Waiting, "NOBODY HAS A PLACE YET", content))
            LoadLeaderboard();
        if (lbItems.Length > 0)
            foreach (var row in list.Rows(ui, content))
                ui.Show(lbItems[row.Index] with { State = row.State }, row);
    }

    void SetSearchKey(int index)
    {
        currentIndex = index;
        LoadLeaderboard();
    }

    void LoadLeaderboard()
    {
        string key = SEARCH_KEYS[currentIndex].Key;
        (status, lbItems, mine) = (FetchStatus.Waiting, [], null);
        var request = new Leaderboard { user_id = Account.UserId, search_key = key };
        Require<ClientManager>().PostLeaderboardData(request.ToJson(), Endpoints.url_leaderboard, Answered, this);

        void Answered(LeaderboardResponse? answer, bool isError)
        {
            if (key != SEARCH_KEYS[currentIndex].Key) // the player has stepped on, and these rows are in another statistic's order
                return;
            if (answer?.response_code == ResponseCodes.RESPONSE_CODE_LEADERBOARD_FETCH_SUCCESSFUL)
                UpdateRank(answer.result, key);
            else
                status = FetchStatus.Failed;
        }
    }

    void UpdateRank(LeaderboardResult result, string key)
    {
        float best = result.other_user_point.Select(row => Wire.Fraction(Wire.Field(row, key))).Append(1).Max();
        lbItems =
        [
            .. result.other_user_point.Select((row, i) => Item(Wire.Text(i + 1), row.username, row, row.username == Account.UserName)),
        ];
        mine = Item(result.mypoint.myrank, $"{Account.UserName} (YOU)", result.mypoint, isMine: true);
        (status, list.Count) = (FetchStatus.Done, lbItems.Length);
        list.Jump(0);

        LeaderboardItem Item(string rank, string username, LeaderdboardPoint row, bool isMine)
        {
            string value = Wire.Field(row, key) is { Length: > 0 } sent ? sent : "0";
            return new(rank, username, value, Wire.Fraction(value) / best, isMine);
        }
    }
}
