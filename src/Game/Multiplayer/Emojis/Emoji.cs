namespace Zorvanta.Game.Multiplayer.Emojis;

/// <summary>The messages that one player can send to the other. Their numbers are sent, and name their sounds.</summary>
enum Emoji
{
    Laugh = 1,
    Wow,
    Cool,
    Wink,
    Tears,
    Fury,
}
