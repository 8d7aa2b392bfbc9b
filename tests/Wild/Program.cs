using System.Diagnostics;
using Driver;

// Looks for saved games on which the game does not start: every value of every record, one changed at a time.
var watch = Stopwatch.StartNew();
using var saved = new SavedValues(secondsPlayed: 600);
Console.WriteLine($"{saved.Changes.Count} changes, {watch.Elapsed.TotalSeconds:0} s");
foreach (var record in saved.Changes.CountBy(change => change.Record).OrderByDescending(record => record.Value).Take(5)) Console.WriteLine($"  {record.Value,6} {record.Key}");
var findings = 0;
foreach (var finding in saved.Findings(saved.Changes))
{
    Console.WriteLine(finding);
    findings++;
}
Console.WriteLine($"{findings} findings, {watch.Elapsed.TotalSeconds:0} s");
return findings == 0 ? 0 : 1;
