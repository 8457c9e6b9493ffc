namespace Zorvanta.Game.Art.Bodies;

/// <summary>
/// Deals features, such as noses, to the cricketers of a squad in turn, so that neighbours never get the same card. The numbers of cards in
/// two decks must differ, or two men of an eleven would be twins.
/// </summary>
sealed class Deal
{
    readonly int numberInSquad;
    readonly int firstCard;

    public Deal(string faceId)
    {
        var parts = faceId.Split('_');
        numberInSquad = int.TryParse(parts[^1].TrimEnd('P'), out var number) && number >= 0 ? number : Positive(faceId);
        firstCard = Positive(parts[0]);
    }

    /// <param name="cards">Neighbouring cards should be those that differ most.</param>
    public T From<T>(T[] cards) => cards[(numberInSquad + firstCard % cards.Length) % cards.Length];

    static int Positive(string text) => (int)(StableHash.Of(text) & 0x3fffffff);
}
