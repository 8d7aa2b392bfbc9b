using Benchmarks;

Start.Run();
Frames.Run();
Lists.Run();
