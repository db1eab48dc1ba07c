namespace Quandrel.MunchSwell;

using Quandrel.Runtime;

/// <summary>The reach around an eater in which food lights up that he can swallow.</summary>
public sealed class OutlineChecker : Component, ITriggerEnter, ITriggerExit
{
    public bool _showOutline = true;
    public required MunchSwellCharacter _character;

    /// <summary>Looks at all that is inside anew.</summary>
    public void UpdateOutline()
    {
        var reach = Object.Require<Collider>();
        reach.Enabled = false;
        reach.Enabled = true;
    }

    public void OnTriggerEnter(Collider other)
    {
        if (_showOutline && other.Object.TryGet<Eatable>(out var food) && food.IsAlive && food.GrowthValue <= _character.EatCapacity)
            food.ShowOutline(_character.Transform);
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Object.TryGet<Eatable>(out var food)) food.HideOutline();
    }

    protected override void OnUpdate() => Transform.Position = _character.Transform.Position;
}
