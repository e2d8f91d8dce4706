/*
 * Starts the running executable again with the given arguments and returns its standard output as
 * non-empty lines; a non-zero exit code becomes an exception that carries the child's error
 * output.
 */
using System.Diagnostics;

namespace Benchmarks;

/// <summary>This program once more, for what is slow only the first time.</summary>
internal static class FreshProcess
{
    /// <summary>The lines that it prints.</summary>
    public static string[] Run(params string[] arguments)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        // Under the dotnet host the process path is that of the host, which needs the program's
        // assembly before the other arguments.
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet") start.ArgumentList.Insert(0, Environment.GetCommandLineArgs()[0]);
        using Process process = Process.Start(start)!;
        // Both pipes are read at once, or a child that fills the unread one would block forever.
        Task<string> log = process.StandardError.ReadToEndAsync();
        string printed = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0) throw new InvalidOperationException($"'{string.Join(' ', arguments)}' has failed:{Environment.NewLine}{log.Result}");
        return printed.Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries);
    }
}
