namespace Quandrel.FuseSprint;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Puts a monster onto a wall, never the same twice in a row, and hurls it into the sky with the wall.</summary>
public sealed class FinalBlockMonster : Component
{
    private const float HighestText = 3;

    public required Block _block;
    public required ShootIntoDistance _shootEffect;
    public required Transform _monsterRoot, _textRoot;

    /// <summary>By so much each monster is larger than the one before.</summary>
    public float _distanceScaleMultiplier = 0.15f;

    public required MonsterItem[] _monsters;
    public Vector3 _defaultTextPosition = new(0, 3, -1);

    /// <summary>What monsters do while they wait; the dice say which.</summary>
    public Clip[] _clips = [];

    /// <summary>The one that came last, on whatever wall.</summary>
    public static Template? LastSpawned
    {
        get => World.Current.Get<Memory>().Last;
        set => World.Current.Get<Memory>().Last = value;
    }

    public void SetDistance(int distance) => _monsterRoot.LocalScale = new(1 + _distanceScaleMultiplier * distance);

    /// <summary>The monster outlives its wall by its flight.</summary>
    public void Die()
    {
        _monsterRoot.Object.SetParent(null);
        _shootEffect.Shoot(destroyAtEnd: true);
    }

    public Template? SelectMonster(int health)
    {
        bool isForBoss = _block.winBlock && Array.Exists(_monsters, static monster => monster.Boss);
        var candidates = Array.FindAll(_monsters, monster =>
            isForBoss ? monster.Boss : monster.MinHealth <= health && health <= monster.MaxHealth && monster.Template != LastSpawned);
        return candidates.Length == 0 ? null : candidates[Dice.Next(candidates.Length)].Template;
    }

    public void SpawnMonster(Template? template)
    {
        LastSpawned = template;
        if (template is null) return;
        var monster = template.Create(_monsterRoot.Object);
        if (monster.GetInChildren<MeshRenderer>() is { } look)
        {
            var bounds = look.Bounds;
            var place = new Vector3(0, MathF.Min(bounds.Max.Y, HighestText), bounds.Min.Z);
            _textRoot.Position = place == Vector3.Zero ? Transform.Position + _defaultTextPosition : place with { X = look.Transform.Position.X };
        }

        if (_clips.Length > 0 && monster.GetInChildren<ClipPlayer>() is { } player) player.Play(_clips[Dice.Next(_clips.Length)]);
    }

    protected override void OnStarted() => SpawnMonster(SelectMonster(_block.health));

    /// <summary>One to a world, as long as the game runs.</summary>
    private sealed class Memory
    {
        public Template? Last;
    }
}
