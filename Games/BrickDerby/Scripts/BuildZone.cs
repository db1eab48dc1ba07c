namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A row of slots for racers of one colour.</summary>
public sealed class BuildZone : Component
{
    private const int FirstPlace = 2;

    public int IdIndex;

    /// <summary>Those that are still to be built; at the start the nearest to the player comes first.</summary>
    public List<BuildSlot> BuildSlots = [];
    public int _slotsCount = 10;

    /// <summary>Its height and depth are one step of the row.</summary>
    public required Template<BuildSlot> _referenceSlot;
    public required Transform _buildSlotsParent;
    public SceneObject? _navmeshObject;

    public bool IsAlive => BuildSlots.Count > 0;

    public Vector3 GetStartPoint() => Transform.Position;

    /// <summary>Lays the row out anew; for who builds a scene, never in play.</summary>
    public void CreateSlots()
    {
        ClearSlots();
        var step = _referenceSlot.Inert.Transform.LocalPosition with { X = 0 };
        for (int i = 0; i < _slotsCount; i++)
        {
            var slot = _referenceSlot.Create(_buildSlotsParent.Object);
            slot.Transform.LocalPosition = step * (i + FirstPlace);
            BuildSlots.Add(slot);
        }
    }

    public void ClearSlots()
    {
        foreach (var slot in BuildSlots) slot.Object.DestroyNow();
        BuildSlots.Clear();
    }

    protected override void OnStarted()
    {
        if (_navmeshObject != null) _navmeshObject.SetActive(false);
        BuildSlots = Object.GetAllInChildren<BuildSlot>();
        if (!PlayerController.Exists(out var player)) return;
        var place = player.Transform.Position;
        BuildSlots = [.. BuildSlots.OrderBy(slot => Vector3.DistanceSquared(slot.Transform.Position, place))];
    }
}
