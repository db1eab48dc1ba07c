namespace Quandrel.CritterCare;

using Quandrel.Runtime;

/// <summary>A creature that can be hurt. Its bar shows from the first blow on.</summary>
public sealed class Entity : Component
{
    private const float ShrinkSeconds = 1.5f, HopBack = 2, HopHeight = 2, HopSeconds = 1, Gone = 2;

    public float _health = 10;

    private HealthBar? _healthbar;
    private CritterCareEngine _gameEngine = null!;
    private float _startingHealth;

    /// <summary>A blow has landed.</summary>
    public event Action? Hurt;

    /// <summary>What is left of its health, 0 to 1.</summary>
    public float Share => _health / _startingHealth;

    /// <summary>None for creatures that only stand about.</summary>
    public PetBehavior? Pet { get; private set; }

    public void TakeDamage(float amount, Transform attacker)
    {
        if (_health <= 0) return;
        if (_healthbar == null) CreateHealthBar(false);
        _health -= amount;
        Hurt?.Invoke();
        _healthbar!.UpdateBar(_health, _startingHealth);
        if (Pet != null) Pet.TakeDamage(attacker);
        if (_health > 0) return;
        if (Pet != null) Pet.Die();
        Die(DestroyToken).Forget();
        _healthbar.RemoveBar();
    }

    /// <summary>It gets better. Once it is well, it needs no bar any more.</summary>
    public void Heal(float amount)
    {
        if (_health <= 0 || _healthbar == null) return;
        _health = MathF.Min(_health + amount, _startingHealth);
        _healthbar.UpdateBar(_health, _startingHealth);
        if (_health < _startingHealth) return;
        _healthbar.RemoveBar();
        _healthbar = null;
    }

    public void CreateHealthBar(bool updateBar)
    {
        bool isEnemy = Pet != null && Pet.MyTeam == PetBehavior.Team.Wild;
        _healthbar = _gameEngine.HealthBarTemplate.Create(_gameEngine.HealthBarCanvas);
        _healthbar.SetUp(this, isEnemy, _health);
        if (updateBar) _healthbar.UpdateBar(_health, _startingHealth);
    }

    protected override void OnStarted()
    {
        Pet = Get<PetBehavior>();
        _gameEngine = Scenes.Find<CritterCareEngine>()!;
        _startingHealth = _health;
    }

    /// <summary>It hops off backwards, smaller and smaller.</summary>
    private async Task Die(CancellationToken ct)
    {
        Transform.TweenScale(0, ShrinkSeconds);
        Transform.TweenJump(Transform.Position - Transform.Forward * HopBack, HopHeight, HopSeconds);
        await Wait.Seconds(Gone, ct);
        Object.Destroy();
    }
}
