/*
 * Lets the player add friends by user name and remove them from a list. FriendsBoard opens it
 * through ShowFriendManagement, and it reads its list from that board. AddFriend and RemoveFriend
 * each build a request and pass it to Change, which posts it, waits, tells the outcome and has the
 * board load again. The panel doesn't alter the list itself, so a change is seen here only once
 * the board has its new answer.
 */
using SkiaSharp;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Online;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;
using Zorvanta.Protocol;
using static Zorvanta.Protocol.ResponseCodes;

namespace Zorvanta.Game.Career.Friends;

/// <summary>Puts other users on the friends board, and takes them off it.</summary>
sealed class FriendsPanel() : MenuPage(ScreenLayer.Panel)
{
    const float CardWidth = 520;
    const float TabsWidth = 720;

    const string UserName = "USER NAME";

    static readonly string[] tabs = ["MY FRIENDS", "ADD A FRIEND"];

    readonly ScrollList list = new("friends") { Size = 80 };
    string typed = "";
    int tab;

    protected override string Title => "FRIENDS";
    protected override bool HasTopBar => false;

    FriendsBoard Board => field ??= Require<FriendsBoard>();

    public void ShowFriendManagement()
    {
        tab = 0;
        Open();
    }

    public override void GoBack() => Close();

    protected override void DrawContent(Ui ui, Box content)
    {
        using (Enter())
            ui.Show(
                new PhotoCard(Postcard.Of(Host, "mode_25"), Account.UserName, "Your friends find you by this name"),
                content.CutLeft(CardWidth, Space.Wide)
            );
        int chosen = ui.Tabs(tabs, tab, Layout.Title.AtRight(TabsWidth).CenteredDown(Space.Control));
        // True only in the pass in which he moves from the list to the adding tab, since tab is
        // set right after. The field is thus asked for once and not at each drawing.
        if (chosen > tab)
            AskFor(UserName);
        tab = chosen;
        if (tab == 0)
            DrawList(ui, content);
        else
            DrawAdding(ui, PlateLook.Show(ui, content, "WHO IS IT?"));
    }

    void DrawList(Ui ui, Box box)
    {
        var friends = Board.Friends;
        box = PlateLook.Show(ui, box, "ON YOUR BOARD");
        if (friends.Count == 0)
            ui.Write("Nobody yet. Add a friend, and see who makes more runs.", box, Face.Row, Tone.Muted, Align.Center);
        // Must be set before Rows is called, as the board may have loaded a list of another length
        // since the last drawing.
        list.Count = friends.Count;
        foreach (var row in list.Rows(ui, box))
        {
            var friend = friends[row.Index];
            ui.Show(new RemoveFriendItem(PlayerName.Parse(friend.name).Original, friend.username, row.State), row);
            // The question keeps the friend and not his row number, so a list that is loaded anew
            // while it is open can't turn the answer on somebody else.
            if (row.WasClicked)
                MessageBox.Ask(Host, "REMOVE FRIEND", $"Take {friend.username} off your board?", () => RemoveFriend(friend), loses: true);
        }
    }

    void DrawAdding(Ui ui, Box box)
    {
        box = box.Centered(960, 180);
        ui.Write("Type the user name of somebody who has a career too.", box.CutTop(64), Face.Body, Tone.Muted);
        var line = box.AtTop(104);
        // Cut off first, so that the text field gets only what is left of the line.
        var add = line.CutRight(280);
        typed = ui.TextField(UserName, typed, line);
        if (ui.Button("ADD", add, Weight.Primary, Icon.Plus))
        {
            AskFor(UserName); // for another name, whatever comes of this one
            AddFriend(typed.Trim());
        }
    }

    void AddFriend(string username)
    {
        // User names are compared without regard to case, so "Ann" can't add "ANN" either. He is
        // told so at once and nothing is sent.
        if (username.Equals(Account.UserName, StringComparison.OrdinalIgnoreCase))
        {
            MessageBox.Tell(Host, "", "LOL...YOU CANNOT ADD YOURSELF AS A FRIEND!");
            return;
        }
        Change(
            new AddFriend { user_id = Account.UserId, username = username }.ToJson(),
            Endpoints.url_mycareer_add_friend,
            RESPONSE_CODE_MYCAREER_ADD_FRIEND_SUCCESSFUL,
            $"{username} ADDED SUCCESSFULLY!",
            $"UNABLE TO ADD {username}! TRY AGAIN..."
        );
    }

    void RemoveFriend(FriendData friend)
    {
        // Empty when no career is being visited.
        string careerId = Require<MyCareerManager>().Visit?.Career.career_id ?? "";
        Change(
            new RemoveFriend
            {
                user_id = Account.UserId,
                board_friend_id = friend.user_id,
                career_id = careerId,
            }.ToJson(),
            Endpoints.url_mycareer_delete_friend,
            RESPONSE_CODE_MYCAREER_DELETE_FRIEND_SUCCESSFUL,
            $"{friend.username} REMOVED SUCCESSFULLY!",
            $"UNABLE TO REMOVE {friend.username}! TRY AGAIN..."
        );
    }

    /// <summary>
    /// The common path of adding and removing. The waiting panel opens before the request is
    /// posted, and Take closes it first of all, so it goes away on success and on failure alike.
    /// </summary>
    void Change(string request, string url, string successCode, string success, string failure)
    {
        var waiting = WaitingPanel.Show(Host);
        Require<ClientManager>().PostData(request, url, Take, this);

        void Take(Response? answer, bool isError)
        {
            waiting.Close();
            // No answer at all counts as a failure too, as null never equals the code. The typed
            // name then stays in the field for another try, and is emptied only on success.
            if (answer?.response_code != successCode)
            {
                MessageBox.Warn(Host, "", failure);
                return;
            }
            typed = "";
            MessageBox.Tell(Host, "", success);
            // Ranks and bars depend on everybody on the board, so it is fetched whole from the
            // server.
            Board.UpdateFriendsSquad();
        }
    }

    /// <summary>
    /// The whole row takes the click, so the REMOVE plate is only painted and turns to the danger
    /// colour with the row when that is focused or pressed.
    /// </summary>
    readonly record struct RemoveFriendItem(string PlayerName, string Username, ControlState State) : ILook
    {
        public static float Bleed => 16;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            bool isLit = State is ControlState.Focused or ControlState.Down;
            float y = height / 2;
            canvas.Slab(0, 0, width, height, Tone.Raised.Fade(isLit ? 1 : 0.6f), leftLeans: false);
            canvas.Write(PlayerName, Space.Wide, y, Face.Action, Tone.Chalk, maxWidth: 520);
            canvas.Write(Username, 590, y, Face.Row, Tone.Muted, maxWidth: 360);
            canvas.Slab(width - 220, 0, 220, height, isLit ? Tone.Danger : Tone.Line);
            canvas.Write("REMOVE", width - 110, y, Face.Action, Tone.Chalk, Align.Center);
            if (isLit)
                canvas.RowFrame(width, height);
        }
    }
}
