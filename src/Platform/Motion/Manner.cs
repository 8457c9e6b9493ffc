using System.Collections.Immutable;

namespace Zorvanta.Platform.Motion;

/// <summary>One way of wearing a mood. If a whole team gaped or glared alike, it would look like a row of masks.</summary>
/// <param name="Quiet">The face while the clip keeps its mouth shut.</param>
/// <param name="Loud">The face when it shouts.</param>
public sealed record Manner(Expression Quiet, Expression Loud)
{
    static readonly Expression friendly = new(Brows: 1.5f, Frown: 3, Lids: 4.5f, Smile: 13, Width: 9, UpperLip: 0, Jaw: 0, Squint: 7);
    static readonly Expression talk = new(Brows: 1.5f, Frown: 2, Lids: 4, Smile: 6, Width: 3, UpperLip: 2, Jaw: 9);

    // A player is keen: his brows are a little drawn together over eyes that are wide open, and his lips are set. A broader smile would be
    // a smirk, and no frown at all would look like a doll.
    static readonly Expression gaze = new(
        Brows: -4.5f,
        Frown: 11.5f,
        Lids: -1,
        Smile: 5,
        Width: 9,
        UpperLip: 0,
        Jaw: 0,
        Firmness: 0.95f,
        Squint: 4
    );
    static readonly Expression keen = gaze with { Brows = -4, Frown = 10.5f, Smile = 6, Width = 13, UpperLip = 6, Jaw = 5, Squint = 6 };

    // Confidence shows as an even smile with teeth, or as a grin with the teeth set.
    static readonly Expression sure = new(
        Brows: 1,
        Frown: 6,
        Lids: 2,
        Smile: 17,
        Width: 13,
        UpperLip: 6,
        Jaw: 8,
        Firmness: 0.95f,
        Squint: 8
    );
    static readonly Expression bold = sure with { Brows = 0.5f, Frown = 7.5f, Lids = 3, Smile = 15, Width = 15, UpperLip = 7, Jaw = 5 };
    static readonly Expression order = new(Brows: -5, Frown: 12, Lids: 0, Smile: 1, Width: 6, UpperLip: 4, Jaw: 18, Squint: 4);

    static readonly Expression awake = gaze with { Brows = -3, Frown = 10, Lids = -2, Squint = 2 };
    static readonly Expression call = order with { Brows = -3, Lids = -2 };

    // Effort shows as the same brows over set teeth, or over a mouth that gasps. Shut lips would tell nothing from afar.
    static readonly Expression press = gaze with { Brows = -5, Width = 8, Squint = 6 };
    static readonly Expression grit = press with { Smile = 0, Width = 14, UpperLip = 7, Jaw = 6 };
    static readonly Expression gasp = press with { Brows = -4.5f, Frown = 11, Smile = 1, Width = 7, UpperLip = 5, Jaw = 13, Squint = 4 };
    static readonly Expression roar = gasp with { Brows = -3.5f, Lids = -2, Width = 4, Jaw = 17, Firmness = 0.8f };

    static readonly Expression sad = new(
        Brows: 0.5f,
        Frown: -17,
        Lids: 7,
        Smile: -17,
        Width: -2,
        UpperLip: 0,
        Jaw: 0,
        Firmness: 0.85f,
        Squint: 4
    );
    static readonly Expression wail = new(Brows: 0.5f, Frown: -17, Lids: 6, Smile: -12, Width: 1, UpperLip: 1, Jaw: 16, Squint: 4);

    static readonly Expression stern = new(
        Brows: -6,
        Frown: 13,
        Lids: 0,
        Smile: -4,
        Width: 5,
        UpperLip: 0,
        Jaw: 0,
        Firmness: 0.95f,
        Squint: 4
    );

    static readonly Expression scold = order with { Frown = 14, Smile = -6 };

    static readonly Expression alarm = new(Brows: 3, Frown: -14, Lids: -3, Smile: -10, Width: -1, UpperLip: 2, Jaw: 19);
    static readonly Expression cry = alarm with { Jaw = 22 };

    // With their inner ends up, the brows would make joy look like worry, and with them far down like malice.
    static readonly Expression smile = new(
        Brows: 1.5f,
        Frown: 5,
        Lids: 1,
        Smile: 17,
        Width: 12,
        UpperLip: 4,
        Jaw: 9,
        Firmness: 1,
        Squint: 7
    );
    static readonly Expression grin = smile with { Brows = 2.5f, Jaw = 14 };

    static readonly ImmutableArray<Manner> calm = [new(friendly, talk), new(friendly with { Smile = 10 }, talk)];
    static readonly ImmutableArray<Manner> intent = [new(gaze, order), new(keen, order)];
    static readonly ImmutableArray<Manner> alert = [new(awake, call), new(awake with { Brows = -4, Width = 9 }, call)];
    static readonly ImmutableArray<Manner> strained = [new(grit, roar), new(gasp, roar)];
    static readonly ImmutableArray<Manner> downcast = [new(sad, wail), new(sad with { Jaw = 7, Smile = -14 }, wail)];
    static readonly ImmutableArray<Manner> sly = [new(sure, sure with { Jaw = 14 }), new(bold, sure with { Jaw = 12 })];
    static readonly ImmutableArray<Manner> alarmed = [new(alarm, cry)];
    static readonly ImmutableArray<Manner> strict = [new(stern, scold), new(stern with { Brows = -4, Frown = 11, Smile = -6 }, scold)];

    // Chance moves on by two or three places at a time. In this order, each such step is a visible change.
    static readonly ImmutableArray<Manner> glad =
    [
        new(grin, grin with { Smile = 16, UpperLip = 5, Jaw = 19 }),
        new(smile, grin with { Jaw = 18 }),
        new(grin with { Lids = 2 }, grin with { Frown = 5, Lids = 2, Smile = 18, Jaw = 17 }),
        new(smile with { Brows = 2, Frown = 7 }, grin with { Brows = 2, Frown = 7, Jaw = 18 }),
        // Nobody leaps or lifts his arms with his lips shut. Seen from below, a mouth that isn't wide open would look shut.
        new(smile, grin with { Width = 9, Jaw = 16 }),
    ];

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
