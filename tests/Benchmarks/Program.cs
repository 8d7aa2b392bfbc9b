using Benchmarks;

Frames.Run();
