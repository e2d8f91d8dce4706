/*
 * Lets the player choose one picture in the system's file dialog and gives its path as a task,
 * whose source travels through the library as a GC handle until the callback completes it.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

public sealed unsafe partial class SdlWindow
{
    // the dialog reads them for as long as it is open
    private static readonly SDL_DialogFileFilter[] PictureFilters = CreatePictureFilters();

    public Task<string?> AskForPicture(string title)
    {
        // The callback completes this on whatever thread it runs; without the flag, awaiting code
        // could run inside it.
        var answer = new TaskCompletionSource<string?>(TaskCreationOptions.RunContinuationsAsynchronously);
        SDL_PropertiesID properties = SDL_CreateProperties();
        SDL_SetStringProperty(properties, SDL_PROP_FILE_DIALOG_TITLE_STRING, title);
        SDL_SetPointerProperty(properties, SDL_PROP_FILE_DIALOG_WINDOW_POINTER, (nint)window);
        SDL_SetPointerProperty(properties, SDL_PROP_FILE_DIALOG_FILTERS_POINTER, Marshal.UnsafeAddrOfPinnedArrayElement(PictureFilters, 0));
        SDL_SetNumberProperty(properties, SDL_PROP_FILE_DIALOG_NFILTERS_NUMBER, PictureFilters.Length);
        // The handle keeps the source alive while only native code refers to it; the callback
        // frees it, so each call needs its own.
        SDL_ShowFileDialogWithProperties(
            SDL_FileDialogType.SDL_FILEDIALOG_OPENFILE, &OnFileChosen, GCHandle.ToIntPtr(GCHandle.Alloc(answer)), properties);
        SDL_DestroyProperties(properties);
        return answer.Task;
    }

    private static SDL_DialogFileFilter[] CreatePictureFilters()
    {
        // Pinned, because the library gets the array's bare address, which a garbage collection
        // could otherwise make stale.
        SDL_DialogFileFilter[] filters = GC.AllocateArray<SDL_DialogFileFilter>(1, pinned: true);
        filters[0].name = (byte*)Marshal.StringToCoTaskMemUTF8("JPEG, PNG, WebP, BMP, GIF");
        filters[0].pattern = (byte*)Marshal.StringToCoTaskMemUTF8("jpg;jpeg;png;webp;bmp;gif;JPG;JPEG;PNG");
        return filters;
    }

    // on any thread
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnFileChosen(nint asker, byte** files, int filter)
    {
        var handle = GCHandle.FromIntPtr(asker);
        var answer = (TaskCompletionSource<string?>)handle.Target!;
        handle.Free();
        // No list at all means failure and faults the task; a list whose first entry is null means
        // nothing was chosen, and gives null.
        if (files is null) answer.SetException(new NotSupportedException(SDL_GetError()));
        else answer.SetResult(Marshal.PtrToStringUTF8((nint)files[0]) is { Length: > 0 } path ? path : null);
    }
}
