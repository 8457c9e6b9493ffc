namespace Zorvanta.Game.Art.Bodies;

/// <summary>
/// Deals looks to the players of a squad in turn, so that neighbours never get the same card. The numbers of cards in two decks must
/// differ, or two players of an eleven would be twins.
/// </summary>
sealed class Deal
{
    readonly int turn;
    readonly int start;

    public Deal(string faceId)
    {
        var parts = faceId.Split('_');
        turn = int.TryParse(parts[^1].TrimEnd('P'), out var number) && number >= 0 ? number : Positive(faceId);
        start = Positive(parts[0]);
    }

    /// <param name="cards">Neighbouring cards should be those that differ most.</param>
    public T From<T>(T[] cards) => cards[(turn + start % cards.Length) % cards.Length];

    static int Positive(string text) => (int)(StableHash.Of(text) & 0x3fffffff);
}
