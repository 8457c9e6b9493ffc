namespace Zorvanta.Game.Art.Bodies;

/// <summary>
/// Deals looks to the players of a squad in turn, as the numbers of their faces follow each other: neighbours never get the same card.
/// </summary>
readonly struct Deal
{
    readonly int turn;

    public Deal(string faceId)
    {
        var number = faceId.Split('_')[^1].TrimEnd('P');
        turn = int.TryParse(number, out var given) && given >= 0 ? given : (int)(StableHash.Of(faceId) & 0x7fffffff);
    }

    /// <param name="cards">Next to each other lie those that differ most.</param>
    public T From<T>(T[] cards) => cards[turn % cards.Length];
}
