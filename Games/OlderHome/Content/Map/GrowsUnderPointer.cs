/*
 * Eases the scale of Board each frame towards a target drawn from the pointer, the arrow keys and
 * the shared NamesAtRest; the pointer handlers only set a flag that the next update reads.
 */
namespace Quandrel.OlderHome;

using Quandrel.Application.Content;
using Quandrel.Runtime;

/// <summary>Makes a toy's name large while the pointer is over it, or the arrow keys have come to it.</summary>
internal sealed class GrowsUnderPointer : Component, IPointerEnterHandler, IPointerExitHandler
{
    private const float PerSecond = 16, Small = .74f;

    private float size = Small;
    private CardKeys keys = null!;
    private Button button = null!;
    private NamesAtRest names = null!;
    private bool isBelow;

    public required SceneObject Board { get; init; }

    public void OnPointerEnter(PointerEvent e) => isBelow = true;

    public void OnPointerExit(PointerEvent e) => isBelow = false;

    protected override void OnCreated() =>
        (keys, names, button) = (Object.GetInParents<CardKeys>()!, Object.GetInParents<NamesAtRest>()!, Object.Require<Button>());

    /// <summary>
    /// Otherwise a name hidden while large would come back large.
    /// </summary>
    protected override void OnDisabled() => (isBelow, size) = (false, Small);

    protected override void OnUpdate()
    {
        // The pointer counts only while names.IsPointing holds, the keys' choice regardless. At
        // rest, a Share of .5 gives .74 * .5 = .37.
        size = size.Nearing(isBelow && names.IsPointing || keys.Chosen == button ? 1 : Small * names.Share, PerSecond);
        Board.Transform.LocalScale = new(size);
    }
}
