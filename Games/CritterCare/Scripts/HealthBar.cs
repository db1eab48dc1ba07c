namespace Quandrel.CritterCare;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>How a creature fares, over its head. What it loses goes at once, and a pale trail follows slowly.</summary>
public sealed class HealthBar : TwoFillings
{
    public Vector3 _offset = new(0, 1, 0);
    public Rgba _allyColor = new(0, 255, 0), _enemyColor = new(255, 0, 0);
    public required SliderBar _slider, _damageSlider;

    /// <summary>Takes the colour of its side.</summary>
    public required Graphic _fill;

    public required Animator _animator;

    private readonly StickTo _place = new();
    private float _previous;

    public bool IsEnemy { get; private set; }

    protected override (SliderBar Health, SliderBar Trail, Animator Animator) Look => (_slider, _damageSlider, _animator);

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
        Change(_previous, current, max);
        _previous = current;
    }
}
