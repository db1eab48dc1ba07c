namespace Quandrel.FuseSprint;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Bars the way until it was shot often enough.</summary>
public sealed class Block : Item
{
    private static readonly Vector3 EffectPlace = new(0, 0.5f, 1);

    /// <summary>What is left of it.</summary>
    public int health = 10;

    /// <summary>Unless both are 0, it starts with a number drawn from the first up to, but not including, the second.</summary>
    public Vector2Int randomHealth;

    public required Label healthText;
    public Template? destructionEffect;
    public bool immuneToProjectiles, winBlock;
    public BlockType _blockType;

    private int _maxHealth;
    private bool _isDead;

    /// <summary>What it had when it started.</summary>
    public int MaxHealth => _maxHealth;

    public event Action? onDestruct;

    public void SetHealth(int value)
    {
        health = value;
        UpdateText();
    }

    public void UpdateText() => healthText.SetNumber(health);

    /// <returns>True for the hit that destroys it, and for no other: shots come in volleys.</returns>
    public bool TakeDamage(int damage)
    {
        if (_isDead) return false;
        health -= damage;
        if (health < 1)
        {
            Die();
            health = 0;
        }

        healthText.Colour = healthText.Colour with { A = 255 };
        UpdateText();
        return _isDead;
    }

    public void Die()
    {
        if (_isDead) return;
        _isDead = true;
        if (parentCell != null && GridManager.instance is var grid && grid != null) grid.ClearItem(parentCell);
        else Object.Destroy();
        destructionEffect?.Create(Transform.Position + EffectPlace, Quaternion.Identity);
        onDestruct?.Invoke();
    }

    protected override void OnStarted()
    {
        if (randomHealth != default) health = Dice.Range(randomHealth.X, randomHealth.Y);
        _maxHealth = health;
        UpdateText();
    }
}
