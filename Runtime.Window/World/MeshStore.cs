/*
 * Maps meshes and draw groups to their GPU buffers, made when first asked for. NextPicture
 * advances the count by which Upload stamps buffers, and now and then sweeps out those whose stamp
 * is too old; the passes then fetch theirs through Of.
 */
namespace Quandrel.Runtime.Window;

/// <summary>Keeps on the GPU what pictures show, and lets go of what none has shown for a while.</summary>
internal sealed class MeshStore
{
    private const int Patience = 600, SweepEvery = 120;

    private readonly Dictionary<Mesh, MeshBuffer> meshes = [];
    private readonly Dictionary<DrawGroup, CopyBuffer> copies = [];
    private readonly List<Mesh> deadMeshes = [];
    private readonly List<DrawGroup> deadGroups = [];
    private int picture;

    public void NextPicture()
    {
        if (++picture % SweepEvery == 0) Sweep();
    }

    /// <summary>Once for each list, before all passes.</summary>
    public void Upload(DrawList list)
    {
        for (int i = 0; i < list.Groups.Count; i++)
        {
            var group = list.Groups[i];
            // An empty group gets no stamp, so it ages as if it were not shown.
            if (group.Count > 0) Of(group).Upload(group.Copies, picture);
        }
    }

    public CopyBuffer Of(DrawGroup group)
    {
        if (copies.TryGetValue(group, out var found)) return found;
        if (!meshes.TryGetValue(group.Mesh, out var mesh)) meshes[group.Mesh] = mesh = new(group.Mesh);
        return copies[group] = new(mesh);
    }

    /// <summary>
    /// With these limits a buffer goes 601 to 720 pictures after its last use: one stamped 119 goes
    /// at 720, one stamped 120 at 840. Groups go first, since their vertex arrays refer to the
    /// meshes' buffers.
    /// </summary>
    private void Sweep()
    {
        foreach (var (group, buffer) in copies)
            if (picture - buffer.LastUse > Patience) deadGroups.Add(group);
        foreach (var group in deadGroups)
        {
            copies[group].Dispose();
            copies.Remove(group);
        }

        foreach (var (mesh, buffer) in meshes)
            if (picture - buffer.LastUse > Patience) deadMeshes.Add(mesh);
        foreach (var mesh in deadMeshes)
        {
            meshes[mesh].Dispose();
            meshes.Remove(mesh);
        }

        // A group left in here would be looked up again at the next sweep, and the lookup would
        // throw.
        deadGroups.Clear();
        deadMeshes.Clear();
    }
}
