namespace Quandrel.CritterCare;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How a creature fares, over its head. What it loses goes at once, and a pale trail follows slowly.</summary>
public sealed class HealthBar : Component
{
    private const string Open = "Open", DamageShown = "Damage Preview", HealShown = "Heal Preview", Strong = "Strong", Weak = "Weak";
    private const float CatchUpSeconds = 1, RemovalSeconds = 1;

    public Vector3 _offset = new(0, 1, 0);
    public Rgba _allyColor = new(0, 255, 0), _enemyColor = new(255, 0, 0);
    public required SliderBar _slider, _damageSlider;

    /// <summary>Takes the colour of its side.</summary>
    public required Graphic _fill;

    public required Animator _animator;

    private readonly StickTo _place = new();
    private Tween? _catchingUp;
    private float _previous;

    public bool IsEnemy { get; private set; }

    public void SetUp(Entity entity, bool isEnemy, float currentHealth)
    {
        (_place.Target, _place.Offset) = (entity.Transform, _offset);
        Object.Add(_place);
        IsEnemy = isEnemy;
        _fill.Colour = isEnemy ? _enemyColor : _allyColor;
        _previous = currentHealth;
        ShowBar();
    }

    public void UpdateBar(float current, float max)
    {
        _catchingUp?.Kill();
        Show(false, false);
        float from = _previous;
        if (current <= from)
        {
            _slider.Value = current / max;
            _catchingUp = Tweens.Number(from, current, CatchUpSeconds, health => _damageSlider.Value = health / max).Ease(Ease.Linear).For(this);
        }
        else
        {
            _damageSlider.Value = current / max;
            _catchingUp = Tweens.Number(from, current, CatchUpSeconds, health => _slider.Value = health / max).Ease(Ease.Linear).For(this);
        }

        _previous = current;
    }

    public void ShowBar() => _animator.Set(Open, true);

    public void HideBar() => _animator.Set(Open, false);

    public void RemoveBar()
    {
        HideBar();
        Tweens.After(RemovalSeconds, Object.Destroy).For(this);
    }

    /// <summary>Shows what a blow would take.</summary>
    public void PreviewDamage(float amount, float oldHealth, float maxHealth, bool weak, bool strong)
    {
        (_slider.Value, _damageSlider.Value) = ((oldHealth - amount) / maxHealth, oldHealth / maxHealth);
        Show(true, false);
        if (strong) _animator.Set(Strong, true);
        if (weak) _animator.Set(Weak, true);
    }

    /// <summary>Shows what would be healed.</summary>
    public void PreviewHeal(float amount, float oldHealth, float maxHealth)
    {
        (_slider.Value, _damageSlider.Value) = (oldHealth / maxHealth, (oldHealth + amount) / maxHealth);
        Show(false, true);
    }

    public void Unselect()
    {
        _animator.Set(Strong, false);
        _animator.Set(Weak, false);
    }

    private void Show(bool damage, bool heal)
    {
        _animator.Set(DamageShown, damage);
        _animator.Set(HealShown, heal);
    }
}
