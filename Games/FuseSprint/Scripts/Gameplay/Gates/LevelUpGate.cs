namespace Quandrel.FuseSprint.Gates;

/// <summary>Doubles the power of every runner.</summary>
public sealed class LevelUpGate : GateBase
{
    public override string GetLabel() => "Multiplier+";
}
