/*
 * Raises CollectFromPile again and again while the player stays in the trigger and collecting is
 * not marked as under way. The amount and interval are only handed out here; keeping to them is up
 * to the subscriber.
 */
namespace Quandrel.GrillRush.PileOfThings;

using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.Runtime;

/// <summary>A pile from which the player takes by standing at it.</summary>
public sealed class PileOfThingsProvider : PileFront, IPileOfThingsProvider, ITriggerEnter, ITriggerStay, ITriggerExit
{
    public float _collectionInterval = 0.5f;
    public int _collectionOnInterval = 10;

    private bool _isTransferrable;

    public event CollectFromPileOfThingsHandler? CollectFromPile;

    public int CollectionPerInterval => _collectionOnInterval;

    public float CollectionInterval => _collectionInterval;

    /// <summary>
    /// The inverse of the flag: setting it to true silences OnTriggerStay until it is set to false
    /// or the player enters anew. It also reads true before anyone has come.
    /// </summary>
    public bool IsCollecting { get => !_isTransferrable; set => _isTransferrable = !value; }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.TryGet<GrillRushPlayerCharacterBehaviour>(out _)) _isTransferrable = true;
    }

    public void OnTriggerStay(Collider other)
    {
        if (_isTransferrable && other.Object.TryGet<GrillRushPlayerCharacterBehaviour>(out _)) CollectFromPile?.Invoke(this, null);
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Object.TryGet<GrillRushPlayerCharacterBehaviour>(out _)) _isTransferrable = false;
    }

    /// <summary>
    /// Makes a pile that is switched off wait for a new entry.
    /// </summary>
    protected override void OnDisabled() => _isTransferrable = false;
}
