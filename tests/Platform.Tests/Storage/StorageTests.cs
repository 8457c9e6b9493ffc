/*
 * Runs the preference store, the asset folder and the settings against real files. xUnit builds a
 * new StorageTests for each case, so each works in a temporary folder of its own and leaves no
 * file to the next. The tests write through one object or straight to disk and read through a
 * newly built one, so an expected value can only have come by way of the file.
 */
using System.Globalization;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Platform.Tests.Storage;

public class StorageTests
{
    readonly DataFolder folder = new(Directory.CreateTempSubdirectory("zorvanta-").FullName);

    [Fact]
    public void Preferences_come_back_as_they_were_in_any_language_of_the_machine()
    {
        var before = CultureInfo.CurrentCulture;
        try
        {
            // With this separator a number formatted by the current culture would come out as
            // 0,125, which neither JSON nor a reader in another culture takes for 0.125.
            CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = "," } };
            var store = new PreferenceStore(folder);
            store.Set("whole", 7);
            store.Set("fraction", 1.0f);
            store.Set("small", 0.125f);
            store.Set("text", "Zorvanta \"é\"");
            store.SetList("list", ["1", "", "3"]);
            store.Save();
        }
        finally
        {
            // Put back even when a Set or Save throws, so that the reading below runs under
            // another culture than the writing did.
            CultureInfo.CurrentCulture = before;
        }
        var read = new PreferenceStore(folder);
        Assert.Equal(
            (7, 1.0f, 0.125f, "Zorvanta \"é\""),
            (read.Get("whole", 0), read.Get("fraction", 0f), read.Get("small", 0f), read.Get("text", ""))
        );
        Assert.Equal(["1", "", "3"], read.GetList("list"));
        // A key that holds another type counts as missing: "text" asked for as a number gives the
        // fallback 5, "whole" asked for as text gives "none".
        Assert.Equal((5, "none"), (read.Get("text", 5), read.Get("whole", "none")));
    }

    [Theory]
    [InlineData("{ \"whole\": 7")]
    [InlineData("[1, 2]")]
    [InlineData("")]
    public void A_broken_preference_file_counts_as_none(string content)
    {
        File.WriteAllText(folder.PathOf("preferences.json"), content);
        // Getting 3 shows that nothing was salvaged; 7 would mean that the cut-off object had been
        // read in part.
        Assert.Equal(3, new PreferenceStore(folder).Get("whole", 3));
    }

    [Fact]
    public void Assets_are_found_in_mixed_case_with_either_slash_and_without_their_ending()
    {
        Directory.CreateDirectory(folder.PathOf("Sounds"));
        File.WriteAllText(folder.PathOf("Sounds/Click.ogg"), "");
        var assets = new AssetFolder(folder.Path);
        Assert.NotNull(assets.Find("sounds\\click"));
        Assert.NotNull(assets.Find("/SOUNDS/click.OGG"));
        Assert.Null(assets.Find("sounds/clack"));
        // The path comes back as it is spelled on disk, though the folder was asked for in lower
        // case.
        Assert.Equal(["Sounds/Click.ogg"], assets.Below("sounds"));
    }

    [Theory]
    [InlineData("{ \"speed\": 1, \"speed\": 2 }", 2)]
    [InlineData("{ \"speed\": 2, \"name\": \"\u00ff\" }", 0)]
    [InlineData("\u00ef\u00bb\u00bf{ \"speed\": 2, }", 2)]
    [InlineData("[2]", 0)]
    public void Odd_settings_are_read_or_left_out_whole(string bytes, float speed)
    {
        folder.Write("settings.json", System.Text.Encoding.Latin1.GetBytes(bytes));
        Assert.Equal(speed, new Settings(new("no assets"), folder, new(null)).Number("speed", 0));
    }

    [Fact]
    public void The_players_settings_go_over_the_shipped_ones_and_a_broken_file_is_told_and_left_out()
    {
        var shipped = Directory.CreateTempSubdirectory("zorvanta-").FullName;
        File.WriteAllText(Path.Combine(shipped, "settings.json"), """{ "beachProfile": true, "speed": 1.5, "encryptKey": "abcdefgh" }""");
        folder.Write("settings.json", "{ \"beachProfile\": false }"u8.ToArray());
        var settings = new Settings(new(shipped), folder, new(null));
        Assert.Equal(
            (false, 1.5f, "abcdefgh"),
            (settings.Switch("beachProfile", true), settings.Number("speed", 0), settings.Text("encryptkey"))
        );

        folder.Write("settings.json", "{ nonsense"u8.ToArray());
        var told = new StringWriter();
        // The fallback is false, so true can only come from the shipped file.
        Assert.True(new Settings(new(shipped), folder, new(told)).Switch("beachProfile", false));
        Assert.Contains("settings.json", told.ToString());
    }
}
