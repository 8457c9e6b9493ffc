/*
 * Shows a page with one statistic's ranking, the player's own row at the foot and a picture card
 * beside the table. LoadLeaderboard clears the rows and posts a request for the chosen key; a
 * successful answer goes to UpdateRank, which fills lbItems and mine, and DrawContent draws from
 * those fields. The status goes from null to Waiting, then to Done or Failed. currentIndex has to
 * be set before LoadLeaderboard, which reads the key from it.
 */
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Online.Rankings;

/// <summary>The server's ranking of all accounts, by one statistic at a time.</summary>
sealed class ServerLeaderboard() : MenuPage(ScreenLayer.Panel)
{
    const int RowsInView = 10;
    const float CardWidth = 440;

    // csharpier-ignore
    static readonly (string Key, string Caption, string Picture)[] SEARCH_KEYS =
    [
        ("current_xps", "EXPERIENCE", "career"), ("runs_scored", "RUNS", "mode_15"), ("balls_faced", "BALLS FACED", "mode_2"),
        ("fours", "FOURS", "mode_2"), ("sixes", "SIXES", "mode_15"), ("fifties", "FIFTIES", "career"), ("centuries", "HUNDREDS", "career"),
        ("double_centuries", "DOUBLE HUNDREDS", "career"), ("matches_played", "MATCHES", "mode_25"), ("matches_won", "WINS", "tournaments"),
        ("matches_lost", "DEFEATS", "mode_25"), ("matches_tied", "TIES", "duel"), ("tournaments_won", "TOURNAMENTS WON", "tournaments"),
        ("momawards_won", "MAN OF THE MATCH", "career"), ("mosawards_won", "MAN OF THE SERIES", "tournaments"),
        ("balls_bowled", "BALLS BOWLED", "modes"), ("wickets_taken", "WICKETS", "modes"),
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
        // Only the first opening loads by itself. After that the rows stay, and a new request
        // comes from a change of statistic or from the empty list.
        if (status == null)
            LoadLeaderboard();
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        var (key, caption, picture) = SEARCH_KEYS[currentIndex];
        int step = ui.Stepper(key, caption, Layout.Title.AtRight(620), name: "statistic");
        // Adding the length keeps the index from going below zero: with 17 statistics, a step of
        // -1 from 0 gives 16, and +1 from 16 gives 0.
        if (step != 0)
            SetSearchKey((currentIndex + step + SEARCH_KEYS.Length) % SEARCH_KEYS.Length);
        var foot = Layout.Foot;
        foot.CutLeft(CardWidth, Space.Gap);
        if (mine is { } own)
            ui.Show(own, foot);
        var card = content.CutLeft(CardWidth, Space.Gap);
        // list.Count keeps its former number while a new request runs, so rows are drawn only when
        // lbItems has some; otherwise row.Index could point past its end.
        if (lbItems.Length > 0)
            DrawRows(ui, content);
        else if (ui.EmptyList(status ?? FetchStatus.Waiting, "NOBODY HAS A PLACE YET", content))
            LoadLeaderboard();
        ui.Show(new PhotoCard(Postcard.Of(Host, picture), caption, "Of all time"), card);
    }

    /// <summary>If the server has few players, the table is filled with free places.</summary>
    void DrawRows(Ui ui, Box table)
    {
        foreach (var row in list.Rows(ui, table))
            ui.Show(lbItems[row.Index] with { State = row.State }, row);
        // With 3 players this draws places 4 to 10 below them; with 10 or more it draws nothing.
        for (int place = lbItems.Length; place < RowsInView; place++)
            ui.Show(LeaderboardItem.Vacant(place + 1), table.AtTop(list.Size - list.Gap).Moved(0, place * list.Size), 0.45f);
    }

    void SetSearchKey(int index)
    {
        currentIndex = index;
        LoadLeaderboard();
    }

    void LoadLeaderboard()
    {
        string key = SEARCH_KEYS[currentIndex].Key;
        status = FetchStatus.Waiting;
        lbItems = [];
        mine = null;
        var request = new Leaderboard { user_id = Account.UserId, search_key = key };
        Require<ClientManager>().PostLeaderboardData(request.ToJson(), Endpoints.url_leaderboard, Answered, this);

        void Answered(LeaderboardResponse? answer, bool isError)
        {
            if (key != SEARCH_KEYS[currentIndex].Key) // The player has chosen another statistic since.
                return;
            // A null answer doesn't equal the code either, so it ends as Failed like a refusal.
            if (answer?.response_code == ResponseCodes.RESPONSE_CODE_LEADERBOARD_FETCH_SUCCESSFUL)
                UpdateRank(answer.result, key);
            else
                status = FetchStatus.Failed;
        }
    }

    /// <summary>A player whose value is 0 has no rank.</summary>
    void UpdateRank(LeaderboardResult result, string key)
    {
        // The appended 1 keeps Max from throwing on an empty list, and best from being 0, by which
        // Item divides. With the values 200 and 50, best is 200 and the shares are 1 and 0.25.
        float best = result.other_user_point.Select(row => Wire.Fraction(Wire.Field(row, key))).Append(1).Max();
        // Places are counted after the rows without a value are gone, in the order in which the
        // server sent them, so equal values still get different ranks.
        lbItems =
        [
            .. result
                .other_user_point.Where(HasPlace)
                .Select((row, i) => Item(Wire.Text(i + 1), row.username, row, row.username == Account.UserName)),
        ];
        mine = Item(HasPlace(result.mypoint) ? result.mypoint.myrank : "-", $"{Account.UserName} (YOU)", result.mypoint, isMine: true);
        status = FetchStatus.Done;
        list.Count = lbItems.Length;
        list.Jump(0);

        bool HasPlace(LeaderdboardPoint row) => Wire.Fraction(Wire.Field(row, key)) > 0;

        LeaderboardItem Item(string rank, string username, LeaderdboardPoint row, bool isMine)
        {
            string value = Wire.Field(row, key) is { Length: > 0 } sent ? sent : "0";
            return new(rank, username, value, Wire.Fraction(value) / best, isMine);
        }
    }
}
