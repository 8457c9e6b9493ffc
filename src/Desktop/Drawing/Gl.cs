/*
 * Calls OpenGL functions through unmanaged pointers, which static initializers look up by name
 * before their first use. On Windows that look-up needs a current OpenGL context, and elsewhere it
 * reads pointers that raylib has filled, so the window must exist before anything here is used.
 * Most methods pass straight through to the driver, while the others bundle calls whose order
 * matters, such as those for multisampled framebuffers, copies between framebuffers and uniform
 * blocks. They work on the driver's bindings, which are shared with raylib, so it matters what
 * each method leaves bound.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The few calls of the graphics driver that the drawing library doesn't offer.</summary>
static unsafe class Gl
{
    public const int Texture2D = 0x0DE1;
    /// <summary>
    /// Binding to this target sets both of the next two at once, for reading and for drawing.
    /// </summary>
    public const int Framebuffer = 0x8D40;
    public const int ReadFramebuffer = 0x8CA8;
    public const int DrawFramebuffer = 0x8CA9;
    /// <summary>
    /// The bits can be joined for one call of Clear: 0x4000 | 0x0100 gives 0x4100, which clears
    /// colour and depth together.
    /// </summary>
    public const int ColorBit = 0x4000;
    public const int DepthBit = 0x0100;
    public const int PolygonOffsetFill = 0x8037;
    public const int AlphaToCoverage = 0x809E;
    public const int AlphaToOne = 0x809F;
    public const int Less = 0x0201;
    public const int LessOrEqual = 0x0203;

    const int Renderbuffer = 0x8D41;
    const int Rgba8 = 0x8058;
    const int Depth24 = 0x81A6;
    const int ColorAttachment = 0x8CE0;
    const int DepthAttachment = 0x8D00;
    const int Rgba = 0x1908;
    const int UnsignedByte = 0x1401;
    const int RendererName = 0x1F01;
    const int UniformBuffer = 0x8A11;
    const int DynamicDraw = 0x88E8;
    const int Nearest = 0x2600;
    const int Linear = 0x2601;

    /// <summary>
    /// Must stay above the pointers, because static initializers run from top to bottom and Find
    /// needs the handle on every system but Windows.
    /// </summary>
    static readonly nint library = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);

    /// <summary>
    /// Find returns a bare address, so the compiler can't check these signatures. Each must match
    /// the driver's function in number, order and size of parameters, or the call corrupts its
    /// arguments.
    /// </summary>
    static readonly delegate* unmanaged<int, int, int, void> texParameter = (delegate* unmanaged<int, int, int, void>)Find(
        "glTexParameteri"
    );
    static readonly delegate* unmanaged<int, void> enable = (delegate* unmanaged<int, void>)Find("glEnable");
    static readonly delegate* unmanaged<int, void> disable = (delegate* unmanaged<int, void>)Find("glDisable");
    static readonly delegate* unmanaged<float, float, void> polygonOffset = (delegate* unmanaged<float, float, void>)Find(
        "glPolygonOffset"
    );
    static readonly delegate* unmanaged<int, void> depthFunction = (delegate* unmanaged<int, void>)Find("glDepthFunc");
    static readonly delegate* unmanaged<int, void> clear = (delegate* unmanaged<int, void>)Find("glClear");
    static readonly delegate* unmanaged<void> finish = (delegate* unmanaged<void>)Find("glFinish");
    static readonly delegate* unmanaged<int, uint*, void> genFramebuffers = (delegate* unmanaged<int, uint*, void>)Find(
        "glGenFramebuffers"
    );
    static readonly delegate* unmanaged<int, uint*, void> genRenderbuffers = (delegate* unmanaged<int, uint*, void>)Find(
        "glGenRenderbuffers"
    );
    static readonly delegate* unmanaged<int, uint*, void> deleteFramebuffers = (delegate* unmanaged<int, uint*, void>)Find(
        "glDeleteFramebuffers"
    );
    static readonly delegate* unmanaged<int, uint*, void> deleteRenderbuffers = (delegate* unmanaged<int, uint*, void>)Find(
        "glDeleteRenderbuffers"
    );
    static readonly delegate* unmanaged<int, uint, void> bindFramebuffer = (delegate* unmanaged<int, uint, void>)Find("glBindFramebuffer");
    static readonly delegate* unmanaged<int, uint, void> bindRenderbuffer = (delegate* unmanaged<int, uint, void>)Find(
        "glBindRenderbuffer"
    );
    /// <summary>
    /// The order is target, samples, format, width, height.
    /// </summary>
    static readonly delegate* unmanaged<int, int, int, int, int, void> storage = (delegate* unmanaged<int, int, int, int, int, void>)Find(
        "glRenderbufferStorageMultisample"
    );
    static readonly delegate* unmanaged<int, int, int, uint, void> attach = (delegate* unmanaged<int, int, int, uint, void>)Find(
        "glFramebufferRenderbuffer"
    );
    /// <summary>
    /// Four numbers for the source's corners, four for the destination's, then the mask and the
    /// filter.
    /// </summary>
    static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> blit = (delegate* unmanaged<
        int,
        int,
        int,
        int,
        int,
        int,
        int,
        int,
        int,
        int,
        void>)Find("glBlitFramebuffer");
    static readonly delegate* unmanaged<int, int, int, int, int, int, void*, void> readPixels = (delegate* unmanaged<
        int,
        int,
        int,
        int,
        int,
        int,
        void*,
        void>)Find("glReadPixels");
    static readonly delegate* unmanaged<int, uint*, void> genBuffers = (delegate* unmanaged<int, uint*, void>)Find("glGenBuffers");
    static readonly delegate* unmanaged<int, uint, void> bindBuffer = (delegate* unmanaged<int, uint, void>)Find("glBindBuffer");
    /// <summary>
    /// The size is an nint, because the driver expects an integer as wide as a pointer.
    /// </summary>
    static readonly delegate* unmanaged<int, nint, void*, int, void> bufferData = (delegate* unmanaged<int, nint, void*, int, void>)Find(
        "glBufferData"
    );
    static readonly delegate* unmanaged<int, uint, uint, void> bindBufferBase = (delegate* unmanaged<int, uint, uint, void>)Find(
        "glBindBufferBase"
    );
    static readonly delegate* unmanaged<int, nint> getString = (delegate* unmanaged<int, nint>)Find("glGetString");
    static readonly delegate* unmanaged<uint, byte*, uint> blockIndex = (delegate* unmanaged<uint, byte*, uint>)Find(
        "glGetUniformBlockIndex"
    );
    static readonly delegate* unmanaged<uint, uint, uint, void> blockBinding = (delegate* unmanaged<uint, uint, uint, void>)Find(
        "glUniformBlockBinding"
    );

    /// <summary>False if the processor does the drawing.</summary>
    public static bool HasGraphicsCard { get; } = !IsSoftware(Marshal.PtrToStringAnsi(getString(RendererName)) ?? "");

    /// <summary>
    /// Changes the texture bound to the active slot, so the right one must be enabled first.
    /// </summary>
    public static void TextureParameter(int name, int value) => texParameter(Texture2D, name, value);

    public static void Enable(int what) => enable(what);

    public static void Disable(int what) => disable(what);

    /// <summary>
    /// Has an effect only while PolygonOffsetFill is enabled.
    /// </summary>
    public static void PolygonOffset(float slope, float constant) => polygonOffset(slope, constant);

    public static void DepthFunction(int function) => depthFunction(function);

    public static void Clear(int what) => clear(what);

    /// <summary>Waits until everything is drawn, so that measurements are right.</summary>
    public static void Finish() => finish();

    public static void Bind(int target, uint framebuffer) => bindFramebuffer(target, framebuffer);

    /// <summary>
    /// Makes a framebuffer whose colour and depth hold several samples per pixel. They are
    /// renderbuffers, which shaders can't sample, so Copy has to bring the result into another
    /// framebuffer. The caller owns all three names and gives them back through DeleteSmoothTarget.
    /// Framebuffer 0 is bound afterwards, whatever was bound before.
    /// </summary>
    public static (uint Framebuffer, uint Color, uint Depth) CreateSmoothTarget(int width, int height, int samples)
    {
        uint framebuffer;
        uint color;
        uint depth;
        genFramebuffers(1, &framebuffer);
        genRenderbuffers(1, &color);
        genRenderbuffers(1, &depth);
        bindRenderbuffer(Renderbuffer, color);
        // Storage goes to whichever renderbuffer is bound, hence the bind before each call. Both
        // need the same number of samples, or the framebuffer is incomplete.
        storage(Renderbuffer, samples, Rgba8, width, height);
        bindRenderbuffer(Renderbuffer, depth);
        storage(Renderbuffer, samples, Depth24, width, height);
        bindRenderbuffer(Renderbuffer, 0);
        bindFramebuffer(Framebuffer, framebuffer);
        attach(Framebuffer, ColorAttachment, Renderbuffer, color);
        attach(Framebuffer, DepthAttachment, Renderbuffer, depth);
        bindFramebuffer(Framebuffer, 0);
        return (framebuffer, color, depth);
    }

    public static void DeleteSmoothTarget((uint Framebuffer, uint Color, uint Depth) target)
    {
        // The tuple is a copy on the stack, so its addresses can be taken without pinning.
        deleteFramebuffers(1, &target.Framebuffer);
        deleteRenderbuffers(1, &target.Color);
        deleteRenderbuffers(1, &target.Depth);
    }

    /// <summary>Copies a picture between framebuffers of one size, and averages the samples.</summary>
    public static void Copy(uint from, uint to, int width, int height, int left, int bottom)
    {
        bindFramebuffer(ReadFramebuffer, from);
        bindFramebuffer(DrawFramebuffer, to);
        // Both rectangles have the same size, which the driver demands when it averages samples.
        // With width 800, height 600, left 10 and bottom 20, the picture lands on 10 to 810 across
        // and 20 to 620 up.
        blit(0, 0, width, height, left, bottom, left + width, bottom + height, ColorBit, Nearest);
        // Ends the split between reading and drawing, so that later calls do both on the
        // destination.
        bindFramebuffer(Framebuffer, to);
    }

    /// <summary>
    /// Needs room for width × height values, four bytes each. The lowest row comes first, as OpenGL
    /// counts from the bottom. The framebuffer stays bound for reading.
    /// </summary>
    public static void Read(uint framebuffer, int width, int height, uint* pixels)
    {
        bindFramebuffer(ReadFramebuffer, framebuffer);
        readPixels(0, 0, width, height, Rgba, UnsignedByte, pixels);
    }

    public static void Stretch(Target from, Target to)
    {
        bindFramebuffer(ReadFramebuffer, from.Id);
        bindFramebuffer(DrawFramebuffer, to.Id);
        // The sizes may differ here, so pixels are blended. Linear is allowed because only colour
        // is copied; the driver refuses it for depth.
        blit(0, 0, from.Width, from.Height, 0, 0, to.Width, to.Height, ColorBit, Linear);
        bindFramebuffer(Framebuffer, to.Id);
    }

    /// <summary>
    /// Reserves only a name. The buffer gets its memory in FillBlock.
    /// </summary>
    public static uint CreateBlock()
    {
        uint buffer;
        genBuffers(1, &buffer);
        return buffer;
    }

    /// <summary>
    /// Replaces the buffer's whole contents and attaches it to binding point 0, the one that
    /// ConnectBlock gives to shaders. The block filled last is therefore the one they read. The
    /// bytes go over as they lie in memory, so the fields of T must be laid out as in the shader's
    /// block, padding included.
    /// </summary>
    public static void FillBlock<T>(uint buffer, in T values)
        where T : unmanaged
    {
        bindBuffer(UniformBuffer, buffer);
        fixed (T* start = &values)
            bufferData(UniformBuffer, sizeof(T), start, DynamicDraw);
        bindBufferBase(UniformBuffer, 0, buffer);
    }

    /// <summary>Lets a shader read the block that it knows by this name.</summary>
    public static void ConnectBlock(uint program, ReadOnlySpan<byte> name)
    {
        // The driver reads up to a zero byte and doesn't know the span's length. A u8 literal has
        // such a byte just past its end.
        fixed (byte* text = name)
        {
            uint index = blockIndex(program, text);
            // The driver answers with the highest uint if the program has no active block of this
            // name, for example because the shader doesn't use it. There is nothing to connect
            // then.
            if (index != uint.MaxValue)
                blockBinding(program, index, 0);
        }
    }

    /// <summary>
    /// Looks for the names of renderers that run on the processor. The case must match, and any
    /// other name counts as a graphics card.
    /// </summary>
    static bool IsSoftware(string renderer) =>
        renderer.Contains("llvmpipe", StringComparison.Ordinal)
        || renderer.Contains("softpipe", StringComparison.Ordinal)
        || renderer.Contains("SwiftShader", StringComparison.Ordinal)
        || renderer.Contains("Basic Render", StringComparison.Ordinal);

    // Windows hides the library's own table of driver calls, so the driver is asked by name.
    static nint Find(string name)
    {
        // The export is a variable that holds the function's address, not the function itself, so
        // it is read once more.
        if (!OperatingSystem.IsWindows())
            return *(nint*)NativeLibrary.GetExport(library, "glad_" + name);
        // Windows returns 0 here for the oldest functions, such as glClear, which opengl32 exports
        // itself. If that fails too, GetExport throws.
        nint found = WindowsFunction(name);
        return found != 0 ? found : NativeLibrary.GetExport(NativeLibrary.Load("opengl32"), name);
    }

    [DllImport("opengl32", EntryPoint = "wglGetProcAddress", CharSet = CharSet.Ansi)]
    static extern nint WindowsFunction(string name);
}
