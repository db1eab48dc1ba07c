namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;

/// <summary>What gleams about a crown is seen as long as the crown is: not while it makes way for the woodcutter.</summary>
internal sealed class Shine : Component
{
    private const float Half = .5f;

    public required MeshRenderer Crown { get; init; }
    public required SceneObject Light { get; init; }

    protected override void OnUpdate() => Light.SetActive(Crown.Opacity > Half);
}
