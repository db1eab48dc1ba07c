/*
 * Raises DepositToPile once for each entry of the player, not repeatedly while he stays, so the
 * subscriber must carry on the deposit by itself. The interval, the amount and ItemsUnderWay are
 * only kept here for others.
 */
namespace Quandrel.GrillRush.PileOfThings;

using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.Runtime;

/// <summary>A pile on which the player puts things by walking up to it.</summary>
public sealed class PileOfThingsSink : PileFront, IPileOfThingsSink, ITriggerEnter
{
    public int _depositPerInterval = 1;
    public float _depositInterval = 0.1f;

    public event DepositToPileOfThingsHandler? DepositToPile;

    public int DepositPerInterval => _depositPerInterval;

    public float DepositInterval => _depositInterval;

    public int ItemsUnderWay { get; set; }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.TryGet<GrillRushPlayerCharacterBehaviour>(out _)) DepositToPile?.Invoke(this, null);
    }
}
