namespace Quandrel.Runtime.Window;

/// <summary>The shaders of the world, one for each way in which something is drawn. Only those that are used are compiled.</summary>
internal sealed class Brushes
{
    /// <param name="switches">What is defined in all of them.</param>
    /// <param name="solid">Names of the shaders for what is solid.</param>
    public Brushes(string switches, string solid)
    {
        Solid = Load(solid + ".vert", solid + ".frag");
        Mirrored = Load(solid + ".vert", solid + ".frag", "\n#define REFLECTS");
        Shadow = Load("shadow.vert", "shadow.frag");
        Sky = Load("sky.vert", "sky.frag");
        Soft = Load("world.vert", "soft.frag");
        Outline = Load("outline.vert", "outline.frag");
        Water = Load("world.vert", "water.frag");
        Ribbon = Load("ribbon.vert", "ribbon.frag");
        All = [Shadow, Sky, Solid, Soft, Water, Ribbon, Outline, Mirrored];

        ShaderProgram Load(string vertex, string fragment, string more = "") =>
            new(switches + more, ["common.vert", vertex], ["common.frag", fragment]);
    }

    public ShaderProgram Solid { get; }
    public ShaderProgram Mirrored { get; }
    public ShaderProgram Shadow { get; }
    public ShaderProgram Sky { get; }
    public ShaderProgram Soft { get; }
    public ShaderProgram Outline { get; }
    public ShaderProgram Water { get; }
    public ShaderProgram Ribbon { get; }

    /// <summary>In the order in which games need them.</summary>
    public IReadOnlyList<ShaderProgram> All { get; }
}
