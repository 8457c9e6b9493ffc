using System.Collections.Immutable;

namespace Zorvanta.Platform.Motion;

/// <summary>One way of wearing a mood. A team in which all gape or glare alike would be a row of masks.</summary>
/// <param name="Quiet">While the clip keeps the mouth shut.</param>
/// <param name="Loud">When it would shout.</param>
public sealed record Manner(Expression Quiet, Expression Loud)
{
    static readonly Expression friendly = new(Brows: 4, Frown: 1, Lids: 6, Smile: 16, Width: 8, UpperLip: 0, Jaw: 0, Squint: 7);
    static readonly Expression talk = new(Brows: 3, Frown: 0, Lids: 8, Smile: 6, Width: 3, UpperLip: 2, Jaw: 9);

    // Who waits has half a smile under one raised brow and shows a little of his teeth: with his lips shut he would seem to feel nothing, from a few
    // steps away. A smile under two low brows is a villain's.
    static readonly Expression gaze = new(
        Brows: 2,
        Frown: 4,
        Lids: 7,
        Smile: 12,
        Width: 8,
        UpperLip: 4,
        Jaw: 5,
        Firmness: 0.95f,
        Squint: 7,
        OneSided: 0.25f
    );
    static readonly Expression keen = gaze with { Brows = 1, Frown = 6, Smile = 9, Width = 9, UpperLip = 5, Jaw = 6, OneSided = 0.2f };
    static readonly Expression sure = gaze with { Brows = 4, Smile = 16, Width = 10, Jaw = 7, Squint = 8 };
    static readonly Expression order = new(Brows: -2, Frown: 8, Lids: 5, Smile: 7, Width: 8, UpperLip: 4, Jaw: 18, Squint: 7);

    // Who waits for a ball is all eyes.
    static readonly Expression awake = gaze with
    {
        Brows = 2,
        Frown = 7,
        Lids = 4,
        Smile = 10,
        Width = 6,
        UpperLip = 3,
        Jaw = 3,
        Squint = 8,
    };
    static readonly Expression call = order with { Brows = 2, Lids = 3 };

    // Who gives all his might has low brows and his lips pressed together, or sets his teeth, or blows. The ends of his mouth go down a little: with
    // them up he would grin at his work.
    static readonly Expression press = new(
        Brows: -6,
        Frown: 9,
        Lids: 3,
        Smile: -3,
        Width: 6,
        UpperLip: 0,
        Jaw: 0,
        Firmness: 0.95f,
        Squint: 10
    );
    static readonly Expression grit = press with { Smile = -3, Width = 8, UpperLip = 5, Jaw = 5 };
    static readonly Expression gasp = press with { Lids = 4, Smile = -4, Width = 4, UpperLip = 2, Jaw = 9 };

    // A shout under a frown would be one of anger.
    static readonly Expression roar = gasp with { Brows = -2, Frown = 4, Smile = -3, Width = 3, UpperLip = 2, Jaw = 17, Firmness = 0.8f };

    static readonly Expression sad = new(
        Brows: 6,
        Frown: -25,
        Lids: 14,
        Smile: -17,
        Width: -2,
        UpperLip: 0,
        Jaw: 0,
        Firmness: 0.85f,
        Squint: 4
    );
    static readonly Expression wail = new(Brows: 6, Frown: -24, Lids: 11, Smile: -12, Width: 1, UpperLip: 1, Jaw: 16, Squint: 4);

    static readonly Expression stern = new(
        Brows: -3,
        Frown: 13,
        Lids: 6,
        Smile: -7,
        Width: 3,
        UpperLip: 0,
        Jaw: 0,
        Firmness: 0.95f,
        Squint: 5
    );

    static readonly Expression scold = order with { Brows = -3, Frown = 13, Smile = -6 };

    static readonly Expression alarm = new(Brows: 11, Frown: -19, Lids: -2, Smile: -10, Width: -1, UpperLip: 2, Jaw: 19);
    static readonly Expression cry = alarm with { Jaw = 22 };

    // The brows rise as far as a helmet still shows them. With their inner ends up joy would be worry, and with them far down a villain's.
    static readonly Expression smile = new(Brows: 3, Frown: 6, Lids: 3, Smile: 17, Width: 12, UpperLip: 4, Jaw: 9, Firmness: 1, Squint: 9);
    static readonly Expression grin = smile with { Brows = 5, Jaw = 14 };

    static readonly ImmutableArray<Manner> calm = [new(friendly, talk), new(friendly with { Smile = 13, OneSided = 0.3f }, talk)];
    static readonly ImmutableArray<Manner> intent = [new(gaze, order), new(keen, order)];
    static readonly ImmutableArray<Manner> alert = [new(awake, call), new(awake with { Smile = 13 }, call)];
    static readonly ImmutableArray<Manner> strained = [new(press, roar), new(grit, roar), new(gasp, roar)];
    static readonly ImmutableArray<Manner> downcast = [new(sad, wail), new(sad with { Jaw = 7, Smile = -14 }, wail)];
    static readonly ImmutableArray<Manner> sly = [new(sure, sure with { Jaw = 18, Firmness = 0 })];
    static readonly ImmutableArray<Manner> alarmed = [new(alarm, cry)];
    static readonly ImmutableArray<Manner> strict = [new(stern, scold), new(stern with { Brows = 3, Frown = 8, Smile = -9 }, scold)];

    // In an order in which steps of two or three, as chance takes them, lead to something else.
    static readonly ImmutableArray<Manner> glad =
    [
        new(grin, grin with { Smile = 16, UpperLip = 5, Jaw = 19 }),
        new(smile, grin with { Jaw = 18 }),
        new(grin with { Lids = 4 }, grin with { Frown = 5, Lids = 4, Smile = 18, Jaw = 17 }),
        new(smile with { Brows = 4, Frown = 7 }, grin with { Brows = 4, Frown = 7, Jaw = 18 }),
        // Nobody leaps or lifts his arms with his lips shut: from below they would look so, if his mouth weren't wide open.
        new(smile, grin with { Width = 9, Jaw = 16 }),
    ];

    /// <summary>All the ways in which people wear a mood, the most usual one first.</summary>
    public static ImmutableArray<Manner> Of(Mood mood) =>
        mood switch
        {
            Mood.Glad => glad,
            Mood.Intent => intent,
            Mood.Alert => alert,
            Mood.Downcast => downcast,
            Mood.Strained => strained,
            Mood.Alarmed => alarmed,
            Mood.Sly => sly,
            Mood.Stern => strict,
            _ => calm,
        };
}
