namespace Quandrel.FuseSprint.Gates;

using System.Globalization;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Lets the row shoot faster, or slower. How much is drawn whenever the gate is switched on.</summary>
public sealed class FireRateGate : GateBase
{
    private const float Steps = 10;

    public Mode _mode;
    public float _fireRateIncrease = 2;

    /// <summary>Amounts by a number from 0 to 1 that the dice say.</summary>
    public Curve _valueRangeCurve = new((0, 2), (1, 2));

    public enum Mode
    {
        Add = 0,
        Multiply = 1,
    }

    public float GetFireRateIncrease() => _fireRateIncrease;

    public Mode GetMode() => _mode;

    public override string GetLabel() => "Fire Rate " + (_mode, _fireRateIncrease) switch
    {
        (Mode.Multiply, < 1 and not 0) => "/ " + MathF.Round(1 / _fireRateIncrease).ToString(CultureInfo.InvariantCulture),
        (Mode.Multiply, _) => "x " + _fireRateIncrease.ToString(CultureInfo.InvariantCulture),
        _ => "+" + _fireRateIncrease.ToString(CultureInfo.InvariantCulture),
    };

    public override void Apply(CharacterEngine row) => row.ProcessFireRateGate(this);

    protected override void OnEnabled() => Randomize();

    private void Randomize()
    {
        _fireRateIncrease = MathF.Round(_valueRangeCurve.At(Dice.Value) * Steps) / Steps;
        UpdateLabel();
    }
}
