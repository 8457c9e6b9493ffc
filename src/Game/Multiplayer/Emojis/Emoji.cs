namespace Zorvanta.Game.Multiplayer.Emojis;

/// <summary>The messages that one player can send to the other. The number is the id that travels, and the name of the sound.</summary>
enum Emoji
{
    Laugh = 1,
    Wow,
    Cool,
    Wink,
    Tears,
    Fury,
}
