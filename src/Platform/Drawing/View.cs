using System.Collections.Concurrent;

namespace Zorvanta.Platform.Drawing;

/// <summary>Everything that can be seen in a frame. A renderer draws what it finds; a headless game has none.</summary>
public sealed class View
{
    public Camera Camera { get; set; } = new();

    public Light Light { get; set; } = new();

    /// <summary>Whether the key light casts real shadows, if the level of graphics has them. Otherwise people have soft ones.</summary>
    public bool HasHardShadows { get; set; } = true;

    /// <summary>Null shows the sky alone.</summary>
    public Ground? Ground { get; set; }

    public Crowd Crowd { get; } = new();

    /// <summary>What the ground's big screens show.</summary>
    public PictureData? BigScreen { get; set; }

    public List<Figure> Figures { get; } = [];

    /// <summary>Bodies that will soon be seen, and so are kept ready to draw.</summary>
    public List<BodyModel> Expected { get; } = [];

    /// <summary>Whether a body's pictures have reached the renderer. It can't be seen before.</summary>
    public Predicate<BodyModel> CanDraw { get; set; } = static _ => true;

    public List<Prop> Props { get; } = [];

    public List<Trail> Trails { get; } = [];
    public List<Particle> Particles { get; } = [];
    public List<Inset> Insets { get; } = [];

    /// <summary>Whether a match goes on. Photos then wait for a page that covers it, since each would make a frame late.</summary>
    public bool IsLive { get; set; }

    /// <summary>Pictures that wait to be taken, even after a change of scene. Any thread may add to them.</summary>
    public ConcurrentQueue<Photo> Photos { get; init; } = [];

    /// <summary>Requests for a picture of the whole window with its interface. They are answered when this frame is drawn.</summary>
    public Queue<Action<PictureData>> Screenshots { get; } = [];

    /// <summary>The seconds by which the crowd, the flags and the clouds move.</summary>
    public float Time { get; set; }

    /// <summary>Whether there is nothing to draw, as behind a menu.</summary>
    public bool IsEmpty => Ground == null && Figures.Count == 0 && Props.Count == 0;

    /// <summary>Whether nothing in it moves for now, so that it needn't be drawn again.</summary>
    public bool IsAtRest { get; set; }
}
