namespace Zorvanta.Platform.Motion;

/// <summary>One way of being glad. A team in which all gape alike would be a row of masks.</summary>
/// <param name="Quiet">While the clip keeps the mouth shut.</param>
/// <param name="Loud">When it would shout.</param>
public sealed record Joy(Expression Quiet, Expression Loud)
{
    static readonly Expression smile = new(Brows: -1, Frown: -1, Lids: 13, Smile: 14, Width: 4, UpperLip: 0, Jaw: 0, Firmness: 1);
    static readonly Expression grin = new(Brows: 1.5f, Frown: 0, Lids: 14, Smile: 15, Width: 8, UpperLip: 3, Jaw: 5, Firmness: 1);

    public static readonly Joy Roar = new(grin, new(Brows: 2, Frown: 2, Lids: 13, Smile: 13, Width: 8, UpperLip: 4, Jaw: 17, Firmness: 1));

    public static readonly Joy Laugh = new(
        grin with
        {
            Lids = 15,
        },
        new(Brows: 2, Frown: -4, Lids: 17, Smile: 16, Width: 6, UpperLip: 3, Jaw: 12, Firmness: 1)
    );

    public static readonly Joy Grin = new(smile, grin);

    public static readonly Joy ClenchedTeeth = new(
        smile with
        {
            Frown = 2,
        },
        new(Brows: -1, Frown: 5, Lids: 14, Smile: 14, Width: 9, UpperLip: 4.5f, Jaw: 1, Firmness: 1)
    );

    // Nobody leaps or lifts his arms with his lips shut.
    public static readonly Joy Pride = new(smile, grin with { Lids = 12, Width = 6, Jaw = 9 });

    // In an order in which steps of two or three, as chance takes them, lead to something else.
    public static readonly IReadOnlyList<Joy> All = [Roar, Grin, Laugh, ClenchedTeeth, Pride];
}
