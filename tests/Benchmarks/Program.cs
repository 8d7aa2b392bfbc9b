using Benchmarks;

Start.Run();
Hour.Run();
Frames.Run();
Lists.Run();
