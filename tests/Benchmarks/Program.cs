using Benchmarks;

Frames.Run();
Lists.Run();
