namespace Quandrel.MunchSwellPrototype;

using Quandrel.Runtime;

/// <summary>Belongs on a number that rises from the eater: takes over what the one before has said, so that a whole mouthful is one number.</summary>
internal sealed class Mouthful : Component
{
    protected override void OnStarted()
    {
        var label = Object.Require<Label>();
        if (!int.TryParse(label.Text, out int amount)) return;
        foreach (var other in Object.Parent!.Children.ToArray())
        {
            if (other == Object || !int.TryParse(other.Get<Label>()?.Text, out int before)) continue;
            amount += before;
            other.Destroy();
        }

        label.Text = $"+{amount}";
    }
}
