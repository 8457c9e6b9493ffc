using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>Somebody as he or she is shown: the person, the clothes and the mood.</summary>
public sealed record Character(Person Person, Dress Dress, Headgear Headgear = Headgear.None, Mood Mood = Mood.Calm);
