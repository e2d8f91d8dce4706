/*
 * Creates, fills and deletes the OpenGL textures and frame buffers that belong to the engine's
 * textures. The state lies on the texture itself: a handle of 0, or another Device, means that it
 * has no copy here yet. Bind creates the copy if need be and uploads when the versions differ;
 * Frame does the same for a target's frame buffer but uploads nothing. Forget deletes both, and a
 * later Bind would start afresh.
 */
using System.Buffers;
using Engine.Drawing;
using Silk.NET.OpenGL;
using Texture = Engine.Drawing.Texture;

namespace Engine.Desktop;

/// <summary>Keeps the device's copies of the textures. There alpha is multiplied into the colours: so the transparent
/// pixels around a picture can't tint its edge, and what is drawn into a target comes out right when drawn again.</summary>
internal sealed unsafe class GlTextures(GL gl)
{
    /// <summary>
    /// The key is the device handle of the target's texture.
    /// </summary>
    private readonly Dictionary<uint, (uint Frame, uint Depth)> targets = [];

    public int Largest { get; } = gl.GetInteger(GetPName.MaxTextureSize);

    /// <summary>Binds the texture and brings it up to date.</summary>
    public void Bind(Texture texture)
    {
        // Create leaves the new texture bound, so either way Upload works on the right one.
        if (texture.DeviceHandle == 0 || texture.Device != this) Create(texture);
        else gl.BindTexture(TextureTarget.Texture2D, texture.DeviceHandle);
        if (texture.DeviceVersion != texture.Version) Upload(texture);
    }

    /// <summary>The frame buffer that draws into the target.</summary>
    public uint Frame(RenderTarget target)
    {
        if (target.DeviceHandle == 0 || target.Device != this) Create(target);
        if (targets.TryGetValue(target.DeviceHandle, out var known)) return known.Frame;

        // Without HasDepth the render buffer gets no storage and isn't attached; its name is kept
        // all the same, so Forget treats both kinds alike.
        uint frame = gl.GenFramebuffer(), depth = gl.GenRenderbuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, target.DeviceHandle, 0);
        if (target.HasDepth)
        {
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depth);
            gl.RenderbufferStorage(
                RenderbufferTarget.Renderbuffer, InternalFormat.DepthComponent24, (uint)target.Width, (uint)target.Height);
            gl.FramebufferRenderbuffer(
                FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, RenderbufferTarget.Renderbuffer, depth);
        }
        targets[target.DeviceHandle] = (frame, depth);
        return frame;
    }

    public void Forget(Texture texture)
    {
        // A handle made by another GlTextures means nothing here and might be the number of a
        // different texture.
        if (texture.DeviceHandle == 0 || texture.Device != this) return;
        // OpenGL may give a deleted handle out again. An entry left behind would lend the old
        // frame buffer to a new target.
        if (targets.Remove(texture.DeviceHandle, out var target))
        {
            gl.DeleteFramebuffer(target.Frame);
            gl.DeleteRenderbuffer(target.Depth);
        }
        gl.DeleteTexture(texture.DeviceHandle);
        texture.DeviceHandle = 0;
    }

    private void Create(Texture texture)
    {
        texture.DeviceHandle = gl.GenTexture();
        // Any other version then counts as a change, and Bind uploads the pixels.
        texture.DeviceVersion = 0;
        texture.Device = this;
        gl.BindTexture(TextureTarget.Texture2D, texture.DeviceHandle);
        int wrap = (int)(texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        int filter = (int)(texture.Pixelated ? GLEnum.Nearest : GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        // Smaller copies serve only for shrinking, and they are blended smoothly even when the
        // texture is pixelated.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter,
            texture.HasSmallerCopies ? (int)GLEnum.LinearMipmapLinear : filter);
        Allocate(texture);
    }

    private void Allocate(Texture texture)
    {
        // Null reserves the storage without filling it.
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, null);
        texture.DeviceSize = (texture.Width, texture.Height);
    }

    private void Upload(Texture texture)
    {
        // TexSubImage2D writes only within existing storage, so a new size needs new storage
        // first.
        if (texture.DeviceSize != (texture.Width, texture.Height)) Allocate(texture);
        if (texture.PixelsToUpload is { } pixels)
        {
            var (x, y, width, height) = texture.PartToUpload;
            // The rented array may be longer than asked for and hold old bytes; only the first
            // width * height * 4 are written and sent.
            byte[] part = ArrayPool<byte>.Shared.Rent(width * height * 4);
            // Packs the rows of the part without gaps, as OpenGL reads them. In a texture 100
            // wide, a part at x 10, y 2 starts at byte (2 * 100 + 10) * 4 = 840.
            for (int row = 0; row < height; row++)
                Alpha.Multiply(pixels.AsSpan(((y + row) * texture.Width + x) * 4, width * 4), part.AsSpan(row * width * 4));
            fixed (byte* first = part)
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height,
                    PixelFormat.Rgba, PixelType.UnsignedByte, first);
            ArrayPool<byte>.Shared.Return(part);
            // Uploading changes only the full size; the smaller copies would go on showing the old
            // picture.
            if (texture.HasSmallerCopies) gl.GenerateMipmap(TextureTarget.Texture2D);
        }
        texture.TakeChanges();
    }
}
