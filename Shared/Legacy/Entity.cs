using Quandrel.Runtime;

/// <summary>Whatever has health, can be hurt, and is gone once it has none.</summary>
public class Entity : Component
{
    private sealed class Notices : IWorldSystem
    {
        public Action<Entity>? Left;

        public void Attach(World world) { }
    }

    /// <summary>What others see in it.</summary>
    public enum Nature
    {
        Other,

        /// <summary>The one that enemies hunt.</summary>
        Player,

        /// <summary>Companions gather from it.</summary>
        Harvestable,
    }

    public float health = 5;
    public HealthBar? healthBar;

    public float originalHealth { get; set; }
    public bool dead { get; set; }

    public virtual Nature Kind => Nature.Other;

    /// <summary>Some entity of this world was switched off: nobody needs to aim at it any more.</summary>
    public static event Action<Entity>? Left
    {
        add => World.Current.Get<Notices>().Left += value;
        remove => World.Current.Get<Notices>().Left -= value;
    }

    /// <param name="attacker">For those who want to know.</param>
    public virtual void TakeDamage(float amount, Transform? attacker)
    {
        if (dead) return;
        health -= amount;
        if (health > 0) return;
        dead = true;
        Die();
    }

    public virtual void Die() => Object.Destroy();

    /// <summary>Those who override it are still aimed at, unless they call the base.</summary>
    protected override void OnDisabled() => World.Current.Get<Notices>().Left?.Invoke(this);
}
