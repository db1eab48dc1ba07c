namespace Quandrel.SquadDrop;

using System.Numerics;
using Quandrel.Runtime;

/// <content>Who fights, for which side, and against whom.</content>
public sealed partial class SquadDropEngine
{
    private const float SECONDS_TO_GROW = .5f;

    private readonly List<SquadDropUnit> _units = [];
    private SquadDropUnit? _playerBase;
    private SquadDropUnit? _enemyBase;

    /// <summary>All who live, of both sides, the bases among them.</summary>
    public IReadOnlyList<SquadDropUnit> Units => _units;

    public SquadDropUnit? PlayerBase => _playerBase;

    public SquadDropUnit? EnemyBase => _enemyBase;

    /// <summary>Sends one of the scene's kinds of units; a number without one sends nobody.</summary>
    public void CreateUnitFromIndex(int index, bool playerTeam)
    {
        if (index < _unitTemplates.Length) CreateUnit(_unitTemplates[index], playerTeam);
    }

    /// <summary>A unit grows out of the ground before its base, a little to the side. A base that is gone sends nobody.</summary>
    public void CreateUnit(Template<SquadDropUnit> template, bool playerTeam)
    {
        var home = playerTeam ? _playerBase : _enemyBase;
        if (home == null) return;
        float range = playerTeam ? _playerSpawnHorizontalRange : _enemySpawnHorizontalRange;
        var aside = new Vector3(Dice.Range(-range, range), 0, playerTeam ? 1 : -1);
        var unit = template.Create(home.Transform.Position + aside, Quaternion.Identity);
        unit.Transform.LocalScale = Vector3.Zero;
        unit.Transform.TweenScale(1, SECONDS_TO_GROW);
        unit.PlayerTeam = playerTeam;
        _units.Add(unit);
        unit.Setup(ui: false);
    }

    /// <summary>The nearest foe that somebody sees; of two at the same distance the one who was there first.</summary>
    public SquadDropUnit? TryGetUnit(SquadDropUnit asker)
    {
        SquadDropUnit? nearest = null;
        float best = asker.DetectionDistance * asker.DetectionDistance;
        var place = asker.Transform.Position;
        foreach (var unit in _units)
        {
            if (unit.PlayerTeam == asker.PlayerTeam) continue;
            float distance = Vector3.DistanceSquared(place, unit.Transform.Position);
            if (distance < best) (nearest, best) = (unit, distance);
        }

        return nearest;
    }

    /// <summary>Takes the dead off the field.</summary>
    public void RemoveUnit(SquadDropUnit unit) => _units.Remove(unit);

    public Rgba GetTeamColor(bool playerTeam, bool dead) =>
        playerTeam ? dead ? _deadPlayerColor : _playerColor : dead ? _deadEnemyColor : _enemyColor;

    private void FindUnits()
    {
        _units.AddRange(Scenes.FindAll<SquadDropUnit>());
        _playerBase = _units.Find(static unit => unit.Base && unit.PlayerTeam);
        _enemyBase = _units.Find(static unit => unit.Base && !unit.PlayerTeam);
        foreach (var unit in _units) unit.Setup(ui: false);
    }
}
