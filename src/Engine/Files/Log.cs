/*
 * Hands each message with its level to the replaceable delegate Write, which by default prints
 * plain lines to the console.
 */
namespace EmberAndOath.Engine;

public enum LogLevel { INFO, WARNING, ERROR }

/// <summary>The program's plain text log.</summary>
public static class Log
{
    /// <summary>Where lines are written; a test may replace it.</summary>
    public static Action<LogLevel, string> Write { get; set; } = WriteToConsole;

    public static void Info(string message) => Write(LogLevel.INFO, message);

    public static void Warning(string message) => Write(LogLevel.WARNING, message);

    public static void Error(string message) => Write(LogLevel.ERROR, message);

    /// <summary>
    /// Writes the exception's full text, including its type and stack trace, not only its message.
    /// </summary>
    public static void Error(string where, Exception exception) => Write(LogLevel.ERROR, $"{where}: {exception}");

    /// <summary>
    /// Warnings and errors go to standard error, apart from ordinary output.
    /// </summary>
    public static void WriteToConsole(LogLevel level, string message) =>
        (level == LogLevel.INFO ? Console.Out : Console.Error).WriteLine(message);
}
