/*
 * Tries single places against FieldRules, which answers with the words of the refusal, or null if
 * the man may stand there. The eight others stay fixed, so the place alone, or the limits on deep
 * men, decides the outcome.
 */
using System.Numerics;
using Zorvanta.Game.Fielding.Fields;

namespace Zorvanta.Game.Tests.Fielding;

public class FieldRulesTests
{
    // Six fielders in the ring and two deep. The ninth is the one who is moved.
    static readonly Vector3[] others =
    [
        new(-200, 0, 100),
        new(-180, 0, -50),
        new(-80, 0, -180),
        new(80, 0, -180),
        new(180, 0, -50),
        new(60, 0, 260),
        new(-400, 0, 200),
        new(400, 0, 200),
    ];

    /// <summary>
    /// The place (-190, 95) is only about 11 units from the man at (-200, 100). The last two rows
    /// pass with three and with two men deep, both within the limits of 2 and 5.
    /// </summary>
    [Theory]
    [InlineData(0, 250, "YOU CANNOT PLACE FIELDER IN THE RESTRICTED ZONE")]
    [InlineData(10, -200, "YOU CANNOT PLACE FIELDER IN THE RESTRICTED ZONE")]
    [InlineData(5, 40, "YOU CANNOT PLACE FIELDER INSIDE THE PITCH AREA")]
    [InlineData(200, 95, "YOU CANNOT PLACE FIELDER CLOSE OR BEHIND THE UMPIRE")]
    [InlineData(255, 88, "YOU CANNOT PLACE FIELDER CLOSE OR BEHIND THE UMPIRE")]
    [InlineData(-190, 95, "YOU CANNOT PLACE FIELDER TOO CLOSE TO ANOTHER FIELDER")]
    [InlineData(570, 300, "YOU CANNOT PLACE FIELDER OUTSIDE THE BOUNDARY LINE")]
    [InlineData(-300, -400, null)]
    [InlineData(120, 180, null)]
    public void A_man_may_stand_where_he_is_in_nobodys_way(float x, float z, string? problem) =>
        Assert.Equal(problem, new FieldRules(MinOutField: 2, MaxOutField: 5).WhyNot(new(x, 0, z), others));

    [Fact]
    public void The_limits_of_the_over_hold_men_in_the_ring_and_outside_it()
    {
        // A third deep man breaks a maximum of two; the 7 in the message is nine less two.
        Assert.Equal(
            "MINNIMUM 7 FIELDERS SHOULD BE INSIDE THE RING",
            new FieldRules(MinOutField: 1, MaxOutField: 2).WhyNot(new(-300, 0, -400), others)
        );
        Assert.Equal(
            "MINNIMUM 3 FIELDERS SHOULD BE OUTSIDE THE RING",
            new FieldRules(MinOutField: 3, MaxOutField: 5).WhyNot(new(120, 0, 180), others)
        );
    }
}
