namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>
/// Decides what happens to a ball and asks for the next one: the match engine, or a coach in the nets. Play only reports to him.
/// </summary>
interface IReferee : IDeliveryReferee, IBattingReferee, IBallReferee, IMatchConditions, IPlayScreen;
