namespace Quandrel.Runtime;

/// <summary>
/// The coarser forms of one mesh, for whoever sees it from afar. A worker makes them once it has been seen like that for a while: when a game
/// opens, others need the processor.
/// </summary>
internal sealed class CoarseForms(Mesh mesh)
{
    private const int LeastTriangles = 60, MostWorkers = 2, Milliseconds = 1000;

    /// <summary>How far each may be off, against the radius of the mesh.</summary>
    private static readonly float[] Tolerances = [1 / 800f, 1 / 400f, 1 / 200f, 1 / 80f, 1 / 40f, 1 / 20f, 1 / 10f, 1 / 4f];

    private static readonly TaskFactory Workshop =
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, MostWorkers).ConcurrentScheduler);

    private readonly Mesh[] forms = [.. Enumerable.Repeat(mesh, Tolerances.Length)];
    private readonly long since = Environment.TickCount64;
    private bool isAsked;

    /// <summary>The coarsest that is there already and good enough.</summary>
    /// <param name="tolerance">How far off nobody sees it to be, against the radius of the mesh.</param>
    public Mesh Find(float tolerance)
    {
        int step = Tolerances.Length - 1;
        while (step >= 0 && Tolerances[step] > tolerance) step--;
        if (step < 0) return mesh;
        if (!isAsked && (Worker.RunsAtOnce || Environment.TickCount64 - since > Milliseconds)) Ask();
        return Volatile.Read(ref forms[step]);
    }

    private void Ask()
    {
        isAsked = true;
        if (mesh.Indices.Length < LeastTriangles * 3) return;
        if (Worker.RunsAtOnce) Make();
        else Workshop.StartNew(Make).Forget();
    }

    private void Make()
    {
        var coarsener = new MeshCoarsener(mesh.Vertices, mesh.Indices);
        float radius = mesh.Size.Length() / 2;
        for (int i = 0; i < forms.Length; i++)
        {
            coarsener.Coarsen(Tolerances[i] * radius);
            Volatile.Write(ref forms[i], coarsener.ToMesh(mesh.Name));
        }
    }
}
