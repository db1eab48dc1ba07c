namespace Quandrel.RampartRaise;

using Quandrel.Runtime;

/// <summary>Health over somebody's head, in the colour of friends or of enemies.</summary>
public sealed class RampartRaiseHealthBar : GenericHealthBar
{
    public Rgba _allyColor = new(0, 255, 0), _enemyColor = new(255, 0, 0);

    public void SetUp(Transform trackedTransform, bool isEnemy, float currentHealth) =>
        SetUp(trackedTransform, currentHealth, isEnemy ? _enemyColor : _allyColor);
}
