namespace Quandrel.BoltTwist;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets the player take a screw with one tap and put it into a hole with the next.</summary>
public sealed class BoltTwistEngine : Component
{
    private const float REACH = 0.1f;

    /// <summary>What taps see, as a mask: screws and holes, and whatever covers them.</summary>
    public required int ScrewLayer;

    private Screw? _selectedScrew;
    private List<Screw> _screwList = [];
    private List<ScrewHole> _holeList = [];

    /// <summary>The lifted one, or none.</summary>
    public Screw? SelectedScrew => _selectedScrew;

    public IReadOnlyList<Screw> Screws => _screwList;

    public IReadOnlyList<ScrewHole> Holes => _holeList;

    /// <summary>What a tap on a pixel of the view would hit.</summary>
    public SceneObject? Pick(Vector2 pixel)
    {
        var ray = Stage.Current.ScreenRay(pixel);
        return Physics.Raycast(ray.Origin, ray.Direction, out var hit, layers: ScrewLayer, triggers: true) ? hit.Object : null;
    }

    /// <summary>The first screw that goes through a hole.</summary>
    public Screw? FindScrew(ScrewHole hole)
    {
        foreach (var screw in _screwList)
        {
            if (!IsAt(screw, hole)) continue;
            Log.Info($"A screw at {screw.Transform.Position:0.00} holds a hole at {hole.Transform.Position:0.00}");
            return screw;
        }

        return null;
    }

    /// <summary>All that lie behind each other where a screw is.</summary>
    public IEnumerable<ScrewHole> FindHoles(Screw screw) => _holeList.Where(hole => IsAt(screw, hole));

    protected override void OnCreated()
    {
        _screwList = Scenes.FindAll<Screw>(includeInactive: true);
        _holeList = Scenes.FindAll<ScrewHole>(includeInactive: true);
    }

    protected override void OnUpdate()
    {
        var finger = Input.Pointer;
        if (finger.IsPressed && !Input.IsOverElement(finger.Position) && Pick(finger.Position) is { } hit) Tap(hit);
    }

    private static bool IsAt(Screw screw, ScrewHole hole)
    {
        var apart = screw.Transform.Position - hole.Transform.Position;
        return new Vector2(apart.X, apart.Y).Length() < REACH;
    }

    private void Tap(SceneObject hit)
    {
        if (_selectedScrew == null && hit.Get<Screw>() is { } screw)
        {
            screw.Lift();
            _selectedScrew = screw;
        }

        if (_selectedScrew == null || hit.Get<ScrewHole>() is not { } hole) return;
        _selectedScrew.Move(hole);
        _selectedScrew = null;
    }
}
