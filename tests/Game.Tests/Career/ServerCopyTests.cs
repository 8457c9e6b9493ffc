/*
 * Checks how a career is packed for the server, unpacked again and weighed against the local
 * record. Stored stands in for the server: it packs a career, sends it through JSON and reads it
 * as the fetched data. Unpack turns that into a career or null, and Reconcile decides between it
 * and the local one.
 */
using System.Text.Json;
using Zorvanta.Game.Career;
using Zorvanta.Game.Career.Sync;
using Zorvanta.Platform;
using Zorvanta.Protocol;
using static Zorvanta.Game.Tests.Career.Careers;

namespace Zorvanta.Game.Tests.Career;

public sealed class ServerCopyTests
{
    /// <summary>
    /// The career keeps its figures in fields, which the serializer skips by default; without this
    /// option the comparison would miss them.
    /// </summary>
    static readonly JsonSerializerOptions allFields = new() { IncludeFields = true };

    public ServerCopyTests() => _ = new Host(new());

    static MyCareerFetchedUserData Stored(MyCareerState career)
    {
        var copy = Wire.Read<MyCareerFetchedUserData>(CareerPacking.Pack(career).ToJson())!;
        copy.international_rank = $"{career.international_rank}";
        return copy;
    }

    [Fact]
    public void Every_figure_comes_back_from_the_server_or_stays_here()
    {
        var career = At(2, "COLK_1:TBD_0:").After("STREET", "LOCH", "ST_L1", isWon: true);
        // Each int field gets a number of its own from its place, so two figures that were swapped
        // or lost on the way show up, and a newly added field is covered too. Those of the current
        // stage stay at 0.
        foreach (var (place, figure) in typeof(MyCareerState).GetFields().Where(field => field.FieldType == typeof(int)).Index())
            figure.SetValue(career, figure.Name.StartsWith("curStage", StringComparison.Ordinal) ? 0 : place + 1);
        career.batting_average = 12.5f;
        career.highestScoreDisp = "57* (43)";
        career.last_match_id = "a match";
        career.last5InningsInfo = new() { last5InningsScore = [3, 57, -1, -1, -1], last5InningsOut = [true, false, false, false, false] };

        var copy = Stored(career);
        Assert.Equal("1;3:57:-1:-1:-1;True:False:False:False:False;STREET:ST_L1;True;STREET-LOCH:;LOCH;COLK_1:TBD_0:", copy.misc1);
        var merged = ServerCopy.Reconcile(career, ServerCopy.Unpack(copy)!, isUnsent: false);
        Assert.NotSame(career, merged);
        Assert.Equal(JsonSerializer.Serialize(career, allFields), JsonSerializer.Serialize(merged, allFields));
    }

    [Fact]
    public void A_damaged_copy_gives_what_it_can_unless_the_damage_is_essential()
    {
        var copy = Stored(At(3));
        copy.misc2 = "57;57 (9)";
        // The fourth part names a team type without its match type, and misc2 ends before the
        // wickets. The type and the score survive, while the missing texts come back empty.
        copy.misc1 = "3;0:0:0:0:0;false:false:false:false:false;SCHOOL;True;SCHOOL-NRS:;NRS;";
        var career = ServerCopy.Unpack(copy)!;
        Assert.Equal(
            (57, "", "SCHOOL", ""),
            (career.highestScore, career.highestWicketsDisp, career.lastPlayedTeamType, career.myCurTeamId)
        );
        // With only two parts left there is too little for a career, and the result is null
        // instead of a partial record.
        copy.misc1 = "3;0:0";
        Assert.Null(ServerCopy.Unpack(copy));
    }

    /// <summary>
    /// The copy has 8 matches. A local record with 9 is ahead and stays; at 8 each it stays only
    /// while it is unsent.
    /// </summary>
    [Theory]
    [InlineData("7", 9, false, "R", true)]
    [InlineData("7", 8, false, "R", false)]
    [InlineData("7", 8, true, "R", true)]
    [InlineData("7", 7, true, "R", false)] // The player has gone on elsewhere.
    [InlineData("6", 9, true, "R", false)] // Somebody else's career.
    [InlineData("7", 9, false, "", false)] // Reset elsewhere.
    [InlineData("7", 9, true, "", true)] // Begun here after a reset.
    public void The_local_record_counts_when_the_server_lags_behind_it(string id, int matches, bool isUnsent, string name, bool isKept)
    {
        var (local, copy) = (At(2), At(2));
        local.career_id = id;
        local.matches_played = matches;
        copy.career_id = "7";
        copy.matches_played = 8;
        copy.name = name;
        Assert.Same(isKept ? local : copy, ServerCopy.Reconcile(local, copy, isUnsent));
    }
}
