using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>A batsman's things while nobody wears them.</summary>
public sealed record LooseKit(BodyModel Helmet, BodyModel Gloves, BodyModel Pads);
