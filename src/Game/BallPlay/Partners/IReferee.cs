namespace Zorvanta.Game.BallPlay.Partners;

/// <summary>Decides what happens to a ball, and asks for the next one. It is the match engine, or a coach in the nets.</summary>
interface IReferee : IDeliveryReferee, IBattingReferee, IBallReferee, IMatchConditions, IPlayScreen;
