/*
 * Plays the career pages through a CareerGame, which signs up a user on the test server and
 * presses buttons as a player would. The tests turn on two copies of the career, one on the device
 * and one on the server. Deleting the local file before entering again shows what the server
 * holds, and going offline shows what the device does alone. Entering the scene is what brings the
 * copies together, so edits to the record are followed by another Enter.
 */
using Zorvanta.Game.Career;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Tests.Online;
using static Zorvanta.Game.Tests.Career.Careers;

namespace Zorvanta.Game.Tests.Career;

public sealed class CareerPageTests : IDisposable
{
    /// <summary>
    /// The test framework builds a new instance of the class for each test, so each has its own
    /// user and data folder, and Dispose deletes the folder.
    /// </summary>
    readonly CareerGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_newcomer_makes_his_batsman_chooses_a_side_and_finds_both_on_another_device()
    {
        game.Enter();
        // The stored name joins its parts with semicolons, so the separators typed here must be
        // dropped: RAVI is expected below. The letter in the jersey number goes the same way.
        game.Type("FIRST NAME", "Ra;v:i");
        game.Type("LAST NAME", "Marl");
        game.Press("NEXT");
        Assert.True(game.Reads("Player Last Name should be greater than 4 Characters!"));
        game.Press("OK");
        game.Type("ow"); // the cursor stands where the fault is
        game.Type("JERSEY NAME", "Rav");
        game.Type("JERSEY NUMBER", "x7");
        game.Press("country more", "NEXT", "BATTING POSITION more", "BATTING STYLE more", "NEXT", "face 3", "NEXT", "bat 104", "NEXT");
        game.Press("stance_varlo", "SAVE", "CONTINUE", "BACK");
        Assert.False(game.CanPress("PLAY"));
        game.Press("CHOOSE TEAM", "THUB", "YES");
        Assert.True(game.CanPress("PLAY"));

        // Without the file on the device, everything compared below must have come back from the
        // server, as it would on a second device.
        new CareerStateSaver().DeleteFile();
        game.Enter();
        var career = game.Record!;
        Assert.Equal(("R MARLOW;RAVI;MARLOW", "RAV", "7", "PAK"), (career.name, career.jname, career.jnumber, career.nationality));
        Assert.Equal((3, "LEFT", "V3", 104), (career.batting_order, career.batting_style, career.face_id, career.bat_id));
        Assert.Equal(("stance_varlo", "THUB"), (career.stance_id, career.myCurTeamId));
        Assert.Equal([0, 0, 0, 0, 0], career.last5InningsInfo.last5InningsScore);
    }

    [Fact]
    public void Saving_works_again_after_a_failure_and_an_edit_that_is_given_up_changes_nothing()
    {
        game.Enter();
        TestServer.GoOffline(game.Host);
        // Its last button is SAVE, so the failure comes with the editor fully filled in, and a
        // second SAVE must do without typing anything again.
        game.CreatePlayer();
        Assert.True(game.Reads("PLEASE CHECK YOUR INTERNET CONNECTION!!!"));
        TestServer.Join(game.Host);
        game.Press("OK", "SAVE");
        game.Settle();

        // Another face is picked and then left by BACK through all the pages, so the stored face
        // has to remain the first one.
        game.Press("EDIT", "NEXT", "NEXT", "face 2", "BACK", "BACK", "BACK");
        Assert.Equal("MyFaceV1_A", game.Host.Preferences.Get(GameData.PREFS_MYCAREER_FACEID, ""));
        game.Press("EDIT", "NEXT", "ROLE more", "NEXT", "NEXT", "NEXT", "SAVE");
        game.Enter();
        // WK comes from the ROLE step of the edit that was saved, read after entering the scene
        // anew.
        Assert.True(game.Reads("R MARLOW (WK)"));
    }

    [Fact]
    public void Without_the_server_the_career_goes_on_from_the_device_and_is_sent_later()
    {
        game.EnterWith(At(3).After("STREET", "LOCH", "FM", isWon: true));
        var career = game.Record!;
        // This match is written to the device only, so the server's copy is now one behind.
        career.matches_played++;
        new CareerStateSaver().Save(career);
        TestServer.GoOffline(game.Host);
        game.Enter();
        Assert.True(game.Reads("The server doesn't answer"));
        game.Settle();
        game.Press("PLAY");
        Assert.True(game.Reads("TO AVOID DATA LOSS"));

        game.Restart();
        game.Enter();
        // The Enter before this must have sent the newer record. With the file deleted, the next
        // one can only show what the server received.
        new CareerStateSaver().DeleteFile();
        game.Enter();
        Assert.Equal(career.matches_played, game.Record!.matches_played);
    }

    [Fact]
    public void No_new_batsman_is_made_while_the_server_might_have_one()
    {
        TestServer.GoOffline(game.Host);
        game.Enter();
        // A missing answer is not the same as having no career, so the editor must stay closed
        // until the server has been asked.
        Assert.False(game.CanPress("FIRST NAME"));
        TestServer.Join(game.Host);
        game.Press("TRY AGAIN");
        Assert.True(game.CanPress("FIRST NAME"));
    }

    [Fact]
    public void A_reset_asks_waits_for_the_server_and_opens_the_editor()
    {
        game.EnterWith(At(5));
        game.Settle();
        // KEEP PLAYING must lead back unchanged, so the question is opened twice.
        game.Press("new career", "KEEP PLAYING", "new career");
        TestServer.GoOffline(game.Host);
        game.Press("DELETE CAREER", "OK");
        // The server was not reached, so the career on the device has to survive the confirmed
        // deletion.
        Assert.Equal(5, game.Record!.stage);

        TestServer.Join(game.Host);
        game.Press("new career", "DELETE CAREER");
        game.Enter();
        game.CreatePlayer("Imran");
        game.Enter();
        // A new first name tells the new career from the old one, and stage 1 with no runs shows
        // that nothing was carried over.
        Assert.Equal(("I MARLOW;IMRAN;MARLOW", 1, 0), (game.Record!.name, game.Record.stage, game.Record.runs_scored));
        Assert.Equal(-1, game.Record.last5InningsInfo.last5InningsScore[0]);
    }

    [Fact]
    public void A_watched_video_brings_another_opponent()
    {
        game.EnterWith(At(3));
        game.Settle();
        // Taken before the video, as the match of the same visit is changed in place.
        string before = game.Visit!.Match!.OppTeamId;
        MyPluginManager.instance!.RewardVideoSucess("MYCChangeOppo");
        game.Pass(frames: 2);
        Assert.NotEqual(before, game.Visit.Match.OppTeamId);
        Assert.Contains(game.Visit.Match.OppTeamId, game.Host.Ui.Words);
    }

    [Fact]
    public void A_captain_who_steps_down_before_the_press_is_no_captain_afterwards()
    {
        game.EnterWith(At(25));
        game.Settle();
        Assert.True(game.Reads("R MARLOW (C)"));
        game.Press("PRESS MEET");
        Assert.False(game.CanPress("ANNOUNCE RETIREMENT"));
        game.Press("STEP DOWN AS CAPTAIN");
        game.WaitFor(SceneNames.PressMeet);
        game.Press("CONTINUE");
        game.WaitFor(SceneNames.MyCareer);
        // The default of -1 would show a key that was never written, so 0 proves that the
        // preference was cleared along with the record.
        Assert.Equal((false, 0), (game.Record!.is_captain, game.Host.Preferences.Get(GameData.S_MYCAREER_CAPTAIN, -1)));
    }

    [Fact]
    public void Friends_are_added_ranked_and_removed()
    {
        game.EnterWith(At(9));
        using var friend = new CareerGame();
        friend.EnterWith(At(2));
        friend.Settle();
        friend.Press("FRIENDS", "MANAGE FRIENDS", "ADD A FRIEND");
        // The blanks around the name must not keep the user from being found.
        friend.Type("USER NAME", $" {game.UserName} ");
        friend.Press("ADD");
        Assert.True(friend.Reads($"{game.UserName} ADDED SUCCESSFULLY!"));
        friend.Press("OK");
        // Upper case must not hide that it is his own name.
        friend.Type("USER NAME", friend.UserName.ToUpperInvariant());
        friend.Press("ADD");
        Assert.True(friend.Reads("LOL...YOU CANNOT ADD YOURSELF AS A FRIEND!"));
        friend.Press("OK", "BACK", "statistic more");
        // The friend's career stands at stage 9, so his total of fours is the sum asked for up to
        // stage 8, and that number has to appear in the ranking.
        Assert.Contains($"{new CareerStage(8).CumulativeObjectives.Fours}", friend.Host.Ui.Words);

        friend.Press("MANAGE FRIENDS", "friends 0", "YES");
        Assert.True(friend.Reads($"{game.UserName} REMOVED SUCCESSFULLY!"));
    }

    [Fact]
    public void The_paper_and_the_gallery_show_only_his_own_photos()
    {
        game.EnterWith(At(4, Fixtures("WWWWWW", "NSS")).After("SCHOOL", "NRS", "DT_F", isWon: true));
        game.Press("CONTINUE");
        Assert.False(game.Reads("OUR CITY BOY"));

        var photos = new CareerPhotos(game.Host);
        // One photo for the paper, one for the gallery and one under another user's name, which
        // must not turn up. Empty files will do, since the pages are checked for words only.
        foreach (
            string path in new[] { photos.NewNewsPhoto("DISRICT_TC"), photos.NewGalleryPhoto(), game.Host.Data.PathOf("x_myc_photo.png") }
        )
            File.WriteAllBytes(path, []);
        game.Enter();
        game.Press("CONTINUE");
        Assert.True(game.Reads("OUR CITY BOY"));
        game.Press("CLOSE", "GALLERY");
        game.WaitFor(SceneNames.Gallery);
        Assert.StartsWith(game.UserName, Assert.Single(game.Host.Ui.Words, word => word.EndsWith(".png", StringComparison.Ordinal)));

        // A name with path and wildcard characters must neither match other files nor lead the
        // screenshot out of the data folder.
        game.Host.Preferences.Set(GameData.S_CUR_USERNAME, "../*");
        Assert.Empty(photos.Gallery());
        Assert.Equal(game.Host.Data.Path, Path.GetDirectoryName(photos.PageScreenshot()));
    }
}
