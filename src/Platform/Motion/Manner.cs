using System.Collections.Immutable;

namespace Zorvanta.Platform.Motion;

/// <summary>One way of wearing a mood. A team in which all gape or glare alike would be a row of masks.</summary>
/// <param name="Quiet">While the clip keeps the mouth shut.</param>
/// <param name="Loud">When it would shout.</param>
public sealed record Manner(Expression Quiet, Expression Loud)
{
    static readonly Expression friendly = new(Brows: 4, Frown: 1, Lids: 6, Smile: 16, Width: 8, UpperLip: 0, Jaw: 0, Squint: 7);
    static readonly Expression talk = new(Brows: 3, Frown: 0, Lids: 8, Smile: 6, Width: 3, UpperLip: 2, Jaw: 9);

    // Who means it draws his brows a little together and keeps his mouth shut. Any deeper frown, or half a grin under it, would be a villain's.
    static readonly Expression gaze = new(
        Brows: -3,
        Frown: 6,
        Lids: 6,
        Smile: 5,
        Width: 3,
        UpperLip: 0,
        Jaw: 0,
        Firmness: 0.95f,
        Squint: 6
    );
    static readonly Expression sure = gaze with { Frown = 3, Smile = 13, Width = 6, Squint = 8 };
    static readonly Expression order = new(Brows: 3, Frown: 5, Lids: 4, Smile: 3, Width: 0, UpperLip: 1, Jaw: 18, Squint: 5);

    // Who waits for a ball is all eyes.
    static readonly Expression awake = gaze with { Brows = 3, Frown = 4, Lids = 2, Smile = 2, Width = 1, Squint = 5 };
    static readonly Expression call = order with { Brows = 4, Lids = 2 };

    // Who gives all his might narrows his eyes under low and level brows, and fetches breath: the ends of his mouth sink, or he would smirk. Its
    // lip hides most of the teeth: with them bared, it would be a snarl.
    static readonly Expression roar = new(
        Brows: -6,
        Frown: 4,
        Lids: 9,
        Smile: -9,
        Width: 2,
        UpperLip: 0,
        Jaw: 15,
        Firmness: 0.8f,
        Squint: 11
    );
    static readonly Expression grit = roar with { Width = 1, Jaw = 12, Firmness = 0.9f };
    static readonly Expression press = roar with { Smile = -4, Width = 3, Jaw = 0, Firmness = 0.95f };
    static readonly Expression gasp = roar with { Brows = -5, Width = 1, Jaw = 12 };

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

    static readonly Expression alarm = new(Brows: 9, Frown: -18, Lids: 1, Smile: -8, Width: -3, UpperLip: 1, Jaw: 16);
    static readonly Expression cry = alarm with { Jaw = 21 };

    // The brows rise with their inner ends down: the other way round, joy would be worry.
    static readonly Expression smile = new(Brows: 3, Frown: 11, Lids: 3, Smile: 15, Width: 9, UpperLip: 4, Jaw: 8, Firmness: 1, Squint: 11);
    static readonly Expression grin = smile with { Brows = 6, Smile = 16, Width = 10, Jaw = 15 };

    static readonly ImmutableArray<Manner> calm = [new(friendly, talk), new(friendly with { Smile = 13, OneSided = 0.3f }, talk)];
    static readonly ImmutableArray<Manner> intent = [new(gaze, order), new(gaze with { Frown = 4, Smile = 7 }, order)];
    static readonly ImmutableArray<Manner> alert = [new(awake, call), new(awake with { Smile = 5 }, call)];
    static readonly ImmutableArray<Manner> strained = [new(grit, roar), new(press, roar), new(gasp, roar)];
    static readonly ImmutableArray<Manner> downcast = [new(sad, wail), new(sad with { Jaw = 7, Smile = -14 }, wail)];
    static readonly ImmutableArray<Manner> sly =
    [
        new(
            sure with
            {
                Smile = 15,
                UpperLip = 4,
                Jaw = 4,
                OneSided = 0.25f,
            },
            sure with
            {
                Smile = 14,
                UpperLip = 4,
                Jaw = 18,
                Firmness = 0,
            }
        ),
    ];
    static readonly ImmutableArray<Manner> alarmed = [new(alarm, cry)];
    static readonly ImmutableArray<Manner> strict = [new(stern, scold), new(stern with { Brows = 3, Frown = 8, Smile = -9 }, scold)];

    // In an order in which steps of two or three, as chance takes them, lead to something else.
    static readonly ImmutableArray<Manner> glad =
    [
        new(grin, new(Brows: 6, Frown: 12, Lids: 3, Smile: 14, Width: 10, UpperLip: 5, Jaw: 20, Firmness: 1, Squint: 11)),
        new(smile, grin with { Jaw = 18 }),
        new(grin with { Lids = 4 }, grin with { Frown = 9, Lids = 4, Smile = 17, Jaw = 18 }),
        new(
            smile with
            {
                Frown = 13,
            },
            new(Brows: 2, Frown: 13, Lids: 3, Smile: 13, Width: 10, UpperLip: 5, Jaw: 19, Firmness: 1, Squint: 11)
        ),
        // Nobody leaps or lifts his arms with his lips shut: from below they would look so, if his mouth weren't wide open.
        new(smile, grin with { Width = 7, Jaw = 17 }),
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
