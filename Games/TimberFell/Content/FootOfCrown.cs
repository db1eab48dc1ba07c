namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;

/// <summary>Shows the foot that belongs to a crown. Only the crown moves when the axe strikes.</summary>
public sealed class FootOfCrown : Component
{
    public required SceneObject Foot { get; init; }

    protected override void OnEnabled() => Foot.SetActive(true);

    protected override void OnDisabled() => Foot.SetActive(false);
}
