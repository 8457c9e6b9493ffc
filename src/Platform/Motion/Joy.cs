namespace Zorvanta.Platform.Motion;

/// <summary>One way of being glad. A team in which all gape alike would be a row of masks.</summary>
/// <param name="Quiet">While the clip keeps the mouth shut.</param>
/// <param name="Loud">When it would shout.</param>
public sealed record Joy(Expression Quiet, Expression Loud)
{
    static readonly Expression smile = new(
        Brows: 2.5f,
        Frown: 3,
        Lids: 3,
        Smile: 13,
        Width: 7,
        UpperLip: 3,
        Jaw: 8,
        Firmness: 1,
        Squint: 11
    );
    static readonly Expression grin = new(
        Brows: 5,
        Frown: 3,
        Lids: 3,
        Smile: 14,
        Width: 8,
        UpperLip: 3.5f,
        Jaw: 15,
        Firmness: 1,
        Squint: 11
    );

    public static readonly Joy Roar = new(
        grin,
        new(Brows: 5, Frown: 6, Lids: 3, Smile: 12, Width: 8, UpperLip: 4, Jaw: 25, Firmness: 1, Squint: 11)
    );

    public static readonly Joy Laugh = new(
        grin with
        {
            Lids = 4,
        },
        new(Brows: 5, Frown: -2, Lids: 4, Smile: 15, Width: 7, UpperLip: 3, Jaw: 20, Firmness: 1, Squint: 11)
    );

    public static readonly Joy Grin = new(smile, grin with { Jaw = 18 });

    public static readonly Joy WarCry = new(
        smile with
        {
            Frown = 6,
        },
        new(Brows: 2, Frown: 9, Lids: 3, Smile: 11, Width: 8, UpperLip: 4, Jaw: 21, Firmness: 1, Squint: 11)
    );

    // Nobody leaps or lifts his arms with his lips shut: from below they would look so, if his mouth weren't wide open.
    public static readonly Joy Pride = new(smile, grin with { Width = 6, Jaw = 17 });

    // In an order in which steps of two or three, as chance takes them, lead to something else.
    public static readonly IReadOnlyList<Joy> All = [Roar, Grin, Laugh, WarCry, Pride];
}
