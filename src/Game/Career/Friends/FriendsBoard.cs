/*
 * Shows the player and his friends as bars for one chosen statistic. UpdateFriendsSquad asks the
 * server, and its answer passes through UpdateMyFriendsUI, which keeps the friends for
 * FriendsPanel and prepares the rows that Draw paints. Another choice in the stepper asks again,
 * as does FriendsPanel after a change. A status that isn't empty means loading or failure, and
 * dims the rows of the last good answer, which stay in place.
 */
using SkiaSharp;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Online;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Scenes;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Career.Friends;

/// <summary>Ranks the batsman among those of his friends, by one figure at a time. The server does the ranking.</summary>
sealed class FriendsBoard : Component
{
    const int Rows = 8;

    // A bar for nothing is still to be seen.
    const float EmptyBar = 0.016f;

    static readonly string[] names =
    [
        .. GameData.MY_CAREER_LEADERBOARD_DATA.Select(static key => key.Replace('_', ' ').ToUpperInvariant()),
    ];

    RowLook[] rows = [];
    string status = "";
    int leaderboardIndex;
    int requests;

    public IReadOnlyList<FriendData> Friends { get; private set; } = [];

    public void UpdateFriendsSquad()
    {
        string key = GameData.MY_CAREER_LEADERBOARD_DATA[leaderboardIndex];
        var request = new FetchFriendsData { user_id = Account.UserId, search_key = key };
        // Each request takes a number, and only the latest may answer. If 1 and 2 are both under
        // way, the answer to 1 finds requests at 2 and is dropped; otherwise it could put old
        // figures under the newly chosen statistic.
        int number = ++requests;
        status = "LOADING...";
        Require<ClientManager>().PostMyCareerFriendsData(request.ToJson(), Endpoints.url_mycareer_get_friends, Take, this);

        void Take(ResponseFriendsData? answer, bool isError)
        {
            if (number != requests)
                return;
            if (answer?.response_code == ResponseCodes.RESPONSE_CODE_MYCAREER_GET_FRIEND_SUCCESSFUL)
                UpdateMyFriendsUI(answer.result.get_my_friends, key);
            else
                status = "THE SERVER DOESN'T ANSWER";
        }
    }

    public void Draw(Ui ui, Box box)
    {
        var head = box.CutTop(Space.Control);
        if (ui.Button("MANAGE FRIENDS", head.CutRight(380), icon: Icon.Person))
            Require<FriendsPanel>().ShowFriendManagement();
        int chosen = ui.Stepper(
            GameData.MY_CAREER_LEADERBOARD_DATA[leaderboardIndex],
            names,
            leaderboardIndex,
            head.AtLeft(560),
            name: "statistic"
        );
        // Draw runs again and again, so a request goes out only when the choice has changed.
        if (chosen != leaderboardIndex)
        {
            leaderboardIndex = chosen;
            UpdateFriendsSquad();
        }
        var board = PlateLook.Show(ui, box, "YOU AND YOUR FRIENDS", status);
        using var fade = ui.Fade(status == "" ? 1 : 0.4f);
        for (int i = 0; i < rows.Length; i++)
            ui.Show(rows[i], board.Row(i, Rows, 6));
    }

    void UpdateMyFriendsUI(GetMyFriends board, string key)
    {
        Friends = board.other_user_point;
        // The player comes first whatever his rank, as RowOf knows his row by place 0.
        FriendData[] all = [board.myposition, .. Friends];
        // The figure of the best placed is the full bar: against his 200, a friend's 50 gives
        // 0.25. When it is 0, all get EmptyBar, which also avoids dividing by zero.
        float scale = Wire.Fraction(Wire.Field(GetTopPerson(all), key));
        RowLook RowOf(FriendData friend, int place)
        {
            string figure = Wire.Field(friend, key) ?? "";
            float bar = scale > 0 ? Wire.Fraction(figure) / scale : EmptyBar;
            return new(
                Wire.Fraction(figure) > 0 ? friend.position : "-",
                PlayerName.Parse(friend.name).Display,
                figure,
                bar,
                IsOwn: place == 0
            );
        }
        // Blank rows fill up and Take cuts off, so there are exactly 8: the player and 3 friends
        // get 4 blanks, while with 11 friends the last 4 aren't drawn, though Friends still holds
        // them.
        rows = [.. all.Select(RowOf).Concat(Enumerable.Repeat(new RowLook("-", "-", "-", EmptyBar, false), Rows)).Take(Rows)];
        status = "";
    }

    /// <summary>
    /// The lowest position is the best. The list holds at least the player himself, so there is a
    /// result.
    /// </summary>
    static FriendData GetTopPerson(FriendData[] all) => all.MinBy(static row => Wire.Number(row.position))!;

    readonly record struct RowLook(string Rank, string Name, string Figure, float Bar, bool IsOwn) : ILook
    {
        const float RankWidth = 76;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            float room = width - RankWidth;
            float y = height / 2;
            var words = Name == "-" ? Tone.Off : Tone.Chalk;
            canvas.Box(0, 0, width, height, Tone.Raised.Fade(0.6f));
            // Capped so that a figure above that of the best placed can't run out of the row.
            canvas.Box(RankWidth, 0, room * MathF.Min(Bar, 1), height, IsOwn ? Tone.Ball.Darker(0.15f) : Tone.Line);
            canvas.Box(0, 0, RankWidth, height, Rank == "1" ? Tone.Coin : Tone.Night.Fade(0.6f));
            canvas.Write(Rank, RankWidth / 2, y, Face.Figure, Rank == "1" ? Tone.Night : words, Align.Center);
            canvas.Write(Name, RankWidth + Space.Wide, y, Face.Row, words, maxWidth: room / 2);
            canvas.Write(Figure, width - Space.Gap, y, Face.Figure, words, Align.Right);
        }
    }
}
