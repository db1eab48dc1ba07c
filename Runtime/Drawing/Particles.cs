namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Emits small meshes that fly, spin and shrink away, or fly home to an attractor that is told of each arrival.</summary>
public sealed class Particles : Visible
{
    /// <summary>What flies past so near to us, as a share of the way to what is looked at, would cover that.</summary>
    private const float BeforeLens = .28f;

    private static readonly Vector3 SpinAxis = Vector3.Normalize(new(1, .6f, .4f));

    private Particle[] flying = new Particle[16];
    private int count;
    private float owed;
    private bool finishing;

    private struct Particle
    {
        public Vector3 Position, Velocity;
        public float Age, Life, Size, Angle, Spin;
        public Rgba Colour;
    }

    public required ParticleStyle Style { get; set; }

    /// <summary>In place of the style's colours and size.</summary>
    public Rgba? StartColour { get; set; }
    public float? StartSize { get; set; }

    /// <summary>Emits by itself, at the rate of the style.</summary>
    public bool IsEmitting { get; set; }

    /// <summary>Emitted each time the object is switched on.</summary>
    public int Burst { get; set; }

    /// <summary>Destroys its object when the last particle of its burst is gone.</summary>
    public bool IsPassing { get; init; }

    /// <summary>Where the particles end. Each arrival raises <see cref="Arrived"/> exactly once.</summary>
    public Transform? Attractor { get; set; }

    public event Action? Arrived;

    public int Count => count;

    /// <summary>One for all of a world, or bursts that follow each other would fly alike.</summary>
    private static Random Chance => World.Current.Sparks;

    public void Emit(int number) => Emit(number, StartColour, StartSize);

    public void Emit(int number, Rgba? colour, float? size = null)
    {
        float scale = Transform.Scale.X;
        for (int i = 0; i < number; i++)
        {
            if (count == flying.Length) Array.Resize(ref flying, count * 2);
            var way = Direction();
            flying[count++] = new()
            {
                Position = Transform.Position + way * (Style.Radius * scale * Chance.NextSingle()),
                Velocity = way * (Around(Style.Speed, Style.SpeedSpread) * scale),
                Life = MathF.Max(.02f, Around(Style.Life, Style.LifeSpread)),
                Size = Around(size ?? Style.Size, Style.SizeSpread) * scale,
                Angle = Style.Spin == 0 ? 0 : Chance.NextSingle() * MathF.Tau,
                Spin = Around(Style.Spin, 1) * (MathF.PI / 180),
                Colour = colour ?? Style.Colours[Chance.Next(Style.Colours.Length)],
            };
        }
    }

    /// <summary>Takes away all that fly, without a word to the attractor.</summary>
    public void Clear() => count = 0;

    /// <summary>Stops emitting, leaves its parent, and destroys its object when the last particle is gone.</summary>
    public void Finish()
    {
        if (Object.Parent != null) Object.SetParent(null);
        (IsEmitting, finishing) = (false, true);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Emit(Burst);
        finishing |= IsPassing;
    }

    /// <summary>Those on their way to an attractor still count as arrived: someone may be waiting for all of them.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        int lost = count;
        count = 0;
        if (Attractor is not null && !Object.IsMarked) Tell(lost);
    }

    protected override void OnUpdate()
    {
        float delta = Clock.Delta;
        if (IsEmitting)
        {
            owed += Style.Rate * delta;
            int due = (int)owed;
            owed -= due;
            Emit(due);
        }

        float fall = Style.Gravity * Transform.Scale.X * delta, drag = MathF.Pow(1 - Math.Clamp(Style.Drag, 0, .999f), delta);
        int arrived = 0;
        for (int i = count - 1; i >= 0; i--)
        {
            ref var one = ref flying[i];
            one.Age += delta;
            one.Angle += one.Spin * delta;
            one.Velocity = (one.Velocity - new Vector3(0, fall, 0)) * drag;
            one.Position += one.Velocity * delta;
            bool isDone = Attractor is null ? one.Age >= one.Life : Home(ref one, delta);
            if (!isDone) continue;
            flying[i] = flying[--count];
            if (Attractor is not null) arrived++;
        }

        Tell(arrived);
        if (finishing && count == 0) Object.Destroy();
    }

    protected internal override void Draw(DrawList list)
    {
        bool homes = Attractor is not null;
        var (eye, ahead) = (list.Camera.Position, list.Camera.Forward);
        float lens = list.Frustum is not null && Stage.Current.Focus is { } focus ? BeforeLens * Vector3.Dot(focus - eye, ahead) : 0;
        float radius = count > 0 ? Style.Mesh.Size.Length() / 2 : 0;
        for (int i = 0; i < count; i++)
        {
            ref readonly var one = ref flying[i];
            float t = homes ? 0 : one.Age / one.Life;
            float size = one.Size * (1 + (Style.Growth - 1) * t) * MathF.Min(1, MathF.Min(one.Age * 14 + .2f, (1 - t) * 3));
            if (lens > 0) size *= Math.Clamp(Vector3.Dot(one.Position - eye, ahead) / lens - 1, 0, 1);
            if (size <= 0 || !list.Sees(one.Position, size)) continue;
            var place = Matrix4x4.CreateFromAxisAngle(SpinAxis, one.Angle) * size;
            place.Translation = one.Position;
            var pass = one.Colour.A < 255 && Style.Pass != DrawPass.Soft ? DrawPass.Clear : Style.Pass;
            if (pass == DrawPass.Solid) list.AddShadow(Style.Mesh, one.Position, size, place);
            ref var copy = ref list.Add(list.Fit(Style.Mesh, one.Position, size * radius), pass);
            copy.Place(place);
            copy.First = one.Colour;
            copy.Extra = Rgba.FromFloats(one.Colour.A / 255f, 0, Style.Glow, 0);
        }
    }

    /// <summary>Draws one nearer to the attractor; true when it is there. A destroyed attractor counts as reached.</summary>
    private bool Home(ref Particle one, float delta)
    {
        float left = Style.FreeFlight + Style.Homing - one.Age;
        if (left <= delta || Attractor!.Object == null) return true;
        if (one.Age < Style.FreeFlight) return false;
        float pull = delta / left;
        one.Velocity *= 1 - pull;
        one.Position = Vector3.Lerp(one.Position, Attractor.Position, pull);
        return false;
    }

    /// <summary>A listener that fails keeps no arrival from the others, nor the next from itself.</summary>
    private void Tell(int arrivals)
    {
        for (int i = 0; i < arrivals; i++)
            foreach (var listener in Delegate.EnumerateInvocationList(Arrived))
            {
                try { listener(); }
                catch (Exception error) { Log.Error(error, $"An arrival from \"{Object.Path}\""); }
            }
    }

    private Vector3 Direction()
    {
        float lean = MathF.Cos(Math.Clamp(Style.Spread, 0, 180) * (MathF.PI / 180)), up = lean + (1 - lean) * Chance.NextSingle();
        var (s, c) = MathF.SinCos(Chance.NextSingle() * MathF.Tau);
        float flat = MathF.Sqrt(MathF.Max(0, 1 - up * up));
        return Transform.ToWorldDirection(new(s * flat, up, c * flat));
    }

    private float Around(float value, float spread) => value * (1 + spread * (Chance.NextSingle() * 2 - 1));
}
