namespace Quandrel.MunchSwell.Content;

using Quandrel.Runtime;

/// <summary>A number that rises in one of several columns. It ends the last one there if that is still in its way: neither could be read.</summary>
internal sealed class OwnColumn : Component
{
    private const float Line = .4f;

    public required int Number { get; init; }

    protected override void OnStarted()
    {
        foreach (var other in Object.Parent!.Children)
            if (other != Object && other.Transform.LocalPosition.Y < Line && other.TryGet<OwnColumn>(out var column) && column.Number == Number)
                other.Destroy();
    }
}
