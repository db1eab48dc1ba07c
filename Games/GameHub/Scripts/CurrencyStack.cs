/*
 * Piles pieces on a grid, layer upon layer, and takes them off again from the top while a player
 * stands near. CreatePiece and StepBack move one cursor, _index within the layer and _row for the
 * layer, in opposite directions, so a change to one needs its mirror in the other. The list
 * _resources keeps the order of stacking, which makes its last entry the top. OnCreated fills the
 * heap; the trigger starts GiveResources, and _giving keeps a second loop from starting beside it.
 */
namespace Quandrel.GameHub;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>A heap of pieces that trickles away into whoever steps up to it. It only looks rich: it pays nothing.</summary>
public sealed class CurrencyStack : Component, ITriggerEnter
{
    public required Template _resourceTemplate;
    public required Transform _attractor;
    public required global::Home.ParticleController _particleController;
    public float _spacingX = .25f, _spacingY = .25f, _verticalSpacing = .25f, _randomPos = .02f, _depositDistance = 3;
    /// <summary>
    /// Nine slots make a layer, so 200 pieces fill 22 layers and leave two on the next. The slots
    /// are built once, with the first piece; later changes have no effect.
    /// </summary>
    public (int X, int Y) _slotGrid = (3, 3);
    public int _resourceCount, _maxResourceCount = 200;

    private const float TimeBetweenPieces = .02f;

    private readonly List<Transform> _resourceSlots = [];
    private readonly List<SceneObject> _resources = [];
    private Transform? _newResourceScaler, _playerTransform;
    /// <summary>
    /// Points at the next free place: after ten pieces on nine slots, _index is 1 and _row is 1.
    /// </summary>
    private int _index, _row;
    private bool _giving;

    public bool Full => _resources.Count >= _maxResourceCount;

    public Vector3 NewResourcePosition => _newResourceScaler is { } scaler && scaler.Object != null ? scaler.Position : Transform.Position;

    public void AddResource(bool addToCount)
    {
        if (Full) return;
        if (addToCount) _resourceCount++;
        var (piece, place) = CreatePiece();
        piece.Transform.Position = place;
        piece.Transform.LocalAngles = new(0, Dice.Range(-5, 5), 0);
        piece.Transform.TweenScale(1, .5f).From(Vector3.Zero);
    }

    public void AddResources()
    {
        _resourceCount = Math.Min(_resourceCount, _maxResourceCount);
        if (_resources.Count > 0) return;
        // Passing false leaves _resourceCount alone; it already includes these pieces and is the
        // bound of this loop.
        for (int i = 0; i < _resourceCount; i++) AddResource(false);
        Log.Info($"Added resources {_resourceCount}");
    }

    /// <summary>
    /// The piece counts as part of the heap at once, while it is still flying to its place for half
    /// a second.
    /// </summary>
    public void AddResourceFromPosition(Vector3 startPosition)
    {
        if (Full) return;
        _resourceCount++;
        var (piece, place) = CreatePiece();
        piece.Transform.Position = startPosition;
        piece.Transform.LocalAngles = new(Dice.Range(0, 300), Dice.Range(0, 300), Dice.Range(0, 300));
        piece.Transform.TweenScale(1, .1f).From(Vector3.Zero);
        piece.Transform.TweenJump(place, 1, .5f);
        piece.Transform.TweenLocalRotate(new Vector3(0, Dice.Range(-5, 5), 0), .5f);
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag != "Player") return;
        _playerTransform = other.Transform;
        if (!_giving && _resources.Count > 0) GiveResources(DestroyToken).Forget();
    }

    /// <summary>The pieces fly after the player, wherever he goes.</summary>
    protected override void OnCreated() => AddResources();

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.K)) AddResource(true);
        if (_playerTransform is { } player && player.Object != null) _attractor.Position = player.Position + Vector3.UnitY;
    }

    /// <summary>
    /// Leaving the trigger is not watched; the loop ends by distance, by an empty heap or when the
    /// player's object is gone.
    /// </summary>
    private async Task GiveResources(CancellationToken ct)
    {
        _giving = true;
        while (_resources.Count > 0 && _playerTransform is { } player && player.Object != null
            && Vector3.Distance(player.Position, Transform.Position) < _depositDistance)
        {
            StepBack();
            var piece = _resources[^1];
            _resources.RemoveAt(_resources.Count - 1);
            _resourceCount--;
            _particleController.Transform.Position = piece.Transform.Position;
            // Once the heap is empty this still refers to the last piece, hence the check in
            // NewResourcePosition.
            if (_resources.Count > 0) _newResourceScaler = _resources[^1].Find("Resource Scaler")?.Transform;
            piece.Destroy();
            _particleController.EmitParticle();
            await Wait.Seconds(TimeBetweenPieces, ct);
        }

        _giving = false;
    }

    /// <summary>
    /// Only works out the place and enters the piece in the list; the caller must position it.
    /// </summary>
    private (SceneObject Piece, Vector3 Place) CreatePiece()
    {
        if (_resourceSlots.Count == 0) CreateSlots();
        var slot = _resourceSlots[_index];
        var piece = _resourceTemplate.Create(slot.Object);
        _resources.Add(piece);
        var place = slot.Position + Transform.Up * (_verticalSpacing * _row)
            + new Vector3(Dice.Range(-_randomPos, _randomPos), Dice.Range(-_randomPos, _randomPos), Dice.Range(-_randomPos, _randomPos));
        _index = (_index + 1) % _resourceSlots.Count;
        if (_index == 0) _row++;
        return (piece, place);
    }

    /// <summary>
    /// Needs at least one piece. From _index 0, _row 1 it goes to 9, 0 and then to 8, 0, the last
    /// slot of the layer below.
    /// </summary>
    private void StepBack()
    {
        if (_index == 0) (_index, _row) = (_resourceSlots.Count, _row - 1);
        _index--;
    }

    private void CreateSlots()
    {
        for (int row = 0; row < _slotGrid.Y; row++)
            for (int column = 0; column < _slotGrid.X; column++)
            {
                var slot = new SceneObject($"Slot {column}, {row}", new Vector3(_spacingX * column, 0, -_spacingY * row));
                Object.Add(slot);
                _resourceSlots.Add(slot.Transform);
            }
    }
}
