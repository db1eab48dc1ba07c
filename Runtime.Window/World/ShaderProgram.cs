namespace Quandrel.Runtime.Window;

using System.Numerics;
using System.Text;
using Raylib_cs;

/// <summary>
/// A shader put together from the sources that lie in this assembly. It is compiled at its first use, or before, one at each
/// picture: the window opens sooner, and play does not falter when the first trail or outline appears.
/// </summary>
/// <param name="switches">What to define before the sources.</param>
/// <param name="vertex">Names of the sources for the corners, in order; likewise for the pixels.</param>
internal sealed unsafe class ShaderProgram(string switches, string[] vertex, string[] fragment)
{
    private readonly Dictionary<string, int> places = [];
    private uint id;

    /// <summary>True if there was something to do.</summary>
    public bool Compile()
    {
        if (id != 0) return false;
        string head = "#version 330\n" + switches + "\n";
        id = Raylib.LoadShaderFromMemory(head + Read(vertex), head + Read(fragment)).Id;
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException($"The shader {vertex[^1]} + {fragment[^1]} doesn't compile; the log tells why.");
        return true;
    }

    public void Use()
    {
        Compile();
        Rlgl.EnableShader(id);
    }

    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float, 1);
    public void Set(string name, int value) => Set(name, &value, ShaderUniformDataType.Int, 1);
    public void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2, 1);
    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3, 1);
    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4, 1);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values) Set(name, first, ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>A colour as linear light.</summary>
    public void Set(string name, Rgba colour) => Set(name, new Vector3(Linear(colour.R), Linear(colour.G), Linear(colour.B)));

    /// <summary>Raylib keeps its matrices the other way round than System.Numerics.</summary>
    public void Set(string name, in Matrix4x4 value)
    {
        if (Place(name) is >= 0 and var place) Rlgl.SetUniformMatrix(place, Matrix4x4.Transpose(value));
    }

    public static float Linear(byte channel) => MathF.Pow(channel / 255f, 2.2f);

    private void Set(string name, void* value, ShaderUniformDataType type, int count)
    {
        if (Place(name) is >= 0 and var place) Rlgl.SetUniform(place, value, (int)type, count);
    }

    /// <summary>-1 when the shader doesn't use it.</summary>
    private int Place(string name)
    {
        if (places.TryGetValue(name, out int place)) return place;
        fixed (byte* text = Encoding.ASCII.GetBytes(name + "\0")) return places[name] = Rlgl.GetLocationUniform(id, (sbyte*)text);
    }

    private static string Read(string[] names)
    {
        var text = new StringBuilder();
        foreach (string name in names)
        {
            using var source = typeof(ShaderProgram).Assembly.GetManifestResourceStream(name)
                ?? throw new FileNotFoundException("No such shader source.", name);
            using var reader = new StreamReader(source);
            text.Append(reader.ReadToEnd());
        }

        return text.ToString();
    }
}
