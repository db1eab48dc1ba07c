namespace Quandrel.FuseSprint.Gates;

using Quandrel.FuseSprint.Character;

/// <summary>Doubles the power of every runner.</summary>
public sealed class LevelUpGate : GateBase
{
    public override string GetLabel() => "Multiplier+";

    public override void Apply(CharacterEngine row) => row.ProcessLevelUpGate();
}
